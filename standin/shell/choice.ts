/** A choice in the bar at the top, for the answers that it changes. */
export function choice<Option extends string>(label: string, options: readonly [Option, ...Option[]]): () => Option {
  const select = document.createElement('select')
  for (const option of options) select.add(new Option(`${label}: ${option}`, option))
  document.querySelector('nav')?.append(select)
  return () => select.value as Option
}
