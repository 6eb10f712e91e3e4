/*
 * Keeps three agreement texts in static fields, which stay empty until `initAgreementConfig` has
 * loaded them.
 */
import { loader } from '../engine/common'

/**
 * Each name is both a file name and a field name; texts are matched to them by index.
 */
const names = ['agreement_privacy', 'agreement_child', 'agreement_service'] as const

/** The operator's texts, as the agreement viewer shows them. */
export class Agreements {
  static agreement_privacy = ''
  static agreement_child = ''
  static agreement_service = ''

  static async initAgreementConfig(): Promise<void> {
    const texts = await loader.loadAll(names.map((name) => `config/${name}.txt`))
    for (const [i, name] of names.entries()) Agreements[name] = texts[i] as string
  }
}
