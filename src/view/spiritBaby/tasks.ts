/**
 * The pet's tasks come in batches, and each batch that is done is praised once. The server may tell of it in one answer
 * only, or in several: each notes it in the batch that was open when it was asked for. The first scene that can praise it
 * takes the note, and a new batch begins. What older questions still bring for the old one is read by nobody.
 */

import { Answers, load, thisUser } from '../../core'
import { Global } from './Global'
import { getTaskPanel, type TaskPanel } from './requests'

/** All scenes ask for the same tasks. */
const answers = new Answers()

/** Only asks: the scenes go on with what they know. */
export async function askForTasks(failed?: string): Promise<TaskPanel | undefined> {
  const { batch } = Global
  const panel = await load(thisUser(), getTaskPanel(), { failed })
  if (panel?.finishMsg) batch.done = panel
  return panel
}

/** Stores them for whichever scene stands by then. Null when a later answer has come, or they were forgotten meanwhile. */
export async function latestTasks(): Promise<TaskPanel | undefined | null> {
  const panel = await answers.latest(askForTasks())
  if (!panel) return panel
  const { finishMsg, spriteInfo, spriteShowInfo, userAssets } = panel
  const { spriteLevel } = spriteInfo
  const taskInfoList = panel.taskInfoList ?? []
  Object.assign(Global, { spriteTaskPanel: panel, spriteInfo, spriteLevel, spriteShowInfo, taskInfoList, userAssets })
  // the next tasks are there: the praise comes too late
  if (!finishMsg && taskInfoList.some(({ isShow }) => isShow)) Global.batch.done = undefined
  return panel
}

/** An item is used: nobody knows what the pet needs until it has been asked for anew. */
export function forgetTasks(): void {
  answers.outdate()
  Global.taskInfoList = []
}

/** What has told that the batch is done, for who praises it now. What older answers still tell of it is read by nobody. */
export function takePraise(): TaskPanel | undefined {
  const { done } = Global.batch
  if (done) Global.batch = {}
  return done
}

/** What else praises the batch takes the place of the praise that came with it, and of no other. */
export function dropPraise(panel: TaskPanel): void {
  const { batch } = Global
  if (batch.done === panel) batch.done = undefined
}
