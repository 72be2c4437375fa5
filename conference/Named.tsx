/** The text with the name in its place. A long name is cut, and none turns the words beside it round. */
export function Named({ text = '{0}', name }: { text?: string; name: string }) {
  const place = text.indexOf('{0}');
  if (place < 0) return text;
  return (
    <>
      {text.slice(0, place)}
      <bdi className="who">{name}</bdi>
      {text.slice(place + 3)}
    </>
  );
}
