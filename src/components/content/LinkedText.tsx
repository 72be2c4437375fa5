import { openLink } from '@/actions/start/launcher';
import { useAppDispatch } from '@/store';
import { splitAtLinks } from '@/utils/links';
import { Text } from '@/components/basics/Text';

/** A text to read and to copy from. The addresses in it can be pressed. */
export function LinkedText({ text }: { text: string }) {
  const dispatch = useAppDispatch();
  return (
    <Text selectable>
      {splitAtLinks(text).map(({ part, isLink }, place) =>
        isLink ? (
          <Text key={place} kind="link" role="link" onPress={() => dispatch(openLink(part))}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  );
}
