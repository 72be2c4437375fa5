import { useState } from 'react';

type StatelessAvatarProps = { size?: number; url?: string; name?: string };

/** The round picture of somebody: the photo, the initials of the name, or a figure. */
export function StatelessAvatar({ size = 65, url = '', name = '' }: StatelessAvatarProps) {
  const [failed, setFailed] = useState('');
  const initials = name
    .trim()
    .split(/\s+/)
    .map(word => [...word][0] ?? '')
    .filter((_, place, all) => place === 0 || place === all.length - 1)
    .join('')
    .toUpperCase();
  const box = { width: size, height: size };
  // Others name the address.
  if (/^https?:\/\//i.test(url) && url !== failed)
    return (
      <span className="avatar" style={box}>
        <img src={url} alt="" onError={() => setFailed(url)} />
      </span>
    );
  if (!initials) return <span className="avatar nobody" style={box} />;
  return (
    <span className="avatar initials" style={{ ...box, fontSize: 0.45 * size, background: colorOf(name) }}>
      {initials}
    </span>
  );
}

/** A name has the same colour everywhere. */
const colorOf = (name: string) =>
  `hsl(${[...name].reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0) * 47}, 40%, 38%)`;
