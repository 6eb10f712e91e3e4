/** A phone number that was copied or typed together with its country's, so that it is too long: gives the number alone, as far as it is there. */
export const withoutCountry = (typed: string): string | undefined => /^(?:00)?86(1[3-9]\d{0,9})$/.exec(typed)?.[1]
