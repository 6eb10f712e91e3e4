import { comes, pageOf, tapSoon } from '../../core/pageFixture'
import { ParentAuth } from './ParentAuth'

/** Solves the sum of the parent gate, as soon as that is there. For `views.ParentAuth = ParentAuth`. */
export async function passGate(): Promise<void> {
  await comes(() => pageOf(ParentAuth).visible, true)
  const { _num1, _num2, _box_option } = pageOf(ParentAuth)
  for (const digit of String(Number(_num1.text) * Number(_num2.text)))
    await tapSoon(() => _box_option.getChildAt(Number(digit)))
}
