import type { ParamReqOpenUI } from './ui'

type PageName = Pick<ParamReqOpenUI, 'model' | 'page'>

/** Pages that the shell may open by name. The app adds none yet. */
const preDefined = new Map<string, ParamReqOpenUI>()
const tagOf = ({ model, page }: PageName) => `${model}-${page}`

export const addPreDefineUI = (request: ParamReqOpenUI): void => void preDefined.set(tagOf(request), request)
export const removePreDefineUI = (name: PageName): void => void preDefined.delete(tagOf(name))
export const getPreDefine = (name: PageName): ParamReqOpenUI | undefined => preDefined.get(tagOf(name))
