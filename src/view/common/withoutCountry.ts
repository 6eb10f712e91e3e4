import { CUtils } from '../../core'

/** Phones copy a number together with its country's: gives the number alone, and undefined where it is none of this country. */
export function withoutCountry(copied: string): string | undefined {
  const number = copied.replace(/^(00)?86/, '')
  return CUtils.isPoneAvailable(number) ? number : undefined
}
