/*
 * Saves, loads and clears values by key in the shell's memory ('app') or on disk (no type given).
 * Loading and clearing go through `reply`, which turns a refusal into an error. On success the
 * caller gets back the very record it passed in.
 */
import { Brio, type StoreType } from '../bridge'
import { CSDKError } from './CSDKError'
import { getLogger } from './slots'

/** A value under its key. */
export interface StoredData<Value = unknown> {
  key: string
  value?: Value
}

const where = { app: '内存', disk: '硬盘' }

/** Fills in the value that the store replies with. */
async function reply<Value>(
  record: StoredData<Value>,
  type: StoreType,
  ask: Promise<{ returnCode: number; value?: unknown }>,
): Promise<StoredData<Value>> {
  const { returnCode, value } = await ask
  // Any code but 0 rejects before the record is touched, so it keeps the value it came with.
  if (returnCode !== 0) throw new CSDKError(`${where[type]}没有该数据:${record.key}`)
  record.value = value as Value
  return record
}

/** The shell's memory outlives a shutdown of the script UI. */
export async function saveJsonDataToRam<Value>(record: StoredData<Value>): Promise<StoredData<Value>> {
  // The logger's slot is empty until `init`, whatever the type says, hence the `?.`.
  getLogger()?.info('保存数据到内存开始')
  try {
    await Brio.setLocalData(record.key, record.value, 'app')
  } catch (error) {
    getLogger()?.info('保存数据到内存失败')
    throw new CSDKError((error as Error).message)
  }
  getLogger()?.info('保存数据到内存成功')
  return record
}
/** Never fails. */
export async function saveJsonDataToHardDisk<Value>(record: StoredData<Value>): Promise<StoredData<Value>> {
  await Brio.setLocalData(record.key, record.value).catch((error) => getLogger()?.warn('{0}', error))
  return record
}

export const loadJsonDataFromRam = <Value = unknown>(record: StoredData<Value>) =>
  reply(record, 'app', Brio.getLocalData(record.key, 'app'))

export const loadJsonDataFromHardDisk = <Value = unknown>(record: StoredData<Value>) =>
  reply(record, 'disk', Brio.getLocalData(record.key))

/**
 * Clearing also overwrites `value` with what the reply carries, which is undefined if it carries
 * none.
 */
export const clearJsonDataToRam = <Value = unknown>(record: StoredData<Value>) =>
  reply(record, 'app', Brio.rmLocalData(record.key, 'app'))

export const clearJsonDataToHardDisk = <Value = unknown>(record: StoredData<Value>) =>
  reply(record, 'disk', Brio.rmLocalData(record.key))
