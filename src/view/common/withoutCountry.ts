/** Takes the country's code off a phone number that was copied or typed with it, also before the number is complete. */
export const withoutCountry = (typed: string): string | undefined => /^(?:00)?86(1[3-9]\d{0,9})$/.exec(typed)?.[1]
