/**
 * The pet's tasks come in batches, and each finished batch is praised once. The server may report it in one answer or
 * in several: each answer notes it in the batch that was open when the question was sent. The first scene that can
 * praise it takes the note and begins a new batch, so later notes in the old one are never read.
 */

import { Answers, load, thisUser } from '../../core'
import { Global } from './Global'
import { getTaskPanel, type TaskPanel } from './requests'

/** All scenes ask for the same tasks. */
const answers = new Answers()

/** Asks without storing the tasks: the scenes keep those that they have. */
export async function askForTasks(failed?: string): Promise<TaskPanel | undefined> {
  const { batch } = Global
  const panel = await load(thisUser(), getTaskPanel(), { failed })
  if (panel?.finishMsg) batch.done = panel
  return panel
}

/** Asks for the tasks and stores them. Null when a later answer came first, or `forgetTasks` was called meanwhile. */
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

/** Called when an item is used: what the pet needs is unknown until the server has told it anew. */
export function forgetTasks(): void {
  answers.outdate()
  Global.taskInfoList = []
}

/** Gives the answer that reported the finished batch to the scene that praises it now, and begins a new batch. */
export function takePraise(): TaskPanel | undefined {
  const { done } = Global.batch
  if (done) Global.batch = {}
  return done
}

/** Called when the pet has grown: the child is shown that in place of the praise from the same answer. Any other praise stays. */
export function dropPraise(panel: TaskPanel): void {
  const { batch } = Global
  if (batch.done === panel) batch.done = undefined
}
