/*
 * Answers the app's questions about updates with fixed versions. The app's own version is reported
 * without looking at the request. For modules, the app first asks which resources belong to them,
 * then sends what it has installed and gets a download for each resource whose version differs
 * from `MODULE`.
 */
import { answerAll } from './answers'

/** An app that says an older version of itself, or of its modules, is offered these. */
const APP = '1.3.2'
const MODULE = '1.0.1'

const resources = ['quibo_main_base', 'quibo_main_tumbobaby_res', 'quibo_main_zorbit_res']
const cdn = 'https://cdn.example.com/app'

answerAll('/business/v1/app_version/checkAppVersionUpdate', () => ({
  versionNumber: APP,
  isAudit: 0,
  downloadUrl: `${cdn}/maths-thinking-${APP}.apk`,
  updateInfo:
    '新增八大思维能力，小伙伴陪你一起学；课程列表更流畅，随时接着上次继续学；睡前故事新增节日专题；修复了一些已知问题',
  forceUpdate: false,
}))

// Each module asked for gets the same three resources.
answerAll<{ moduleCodes: string[] }>('/business/v1/module_version/listResourcesCodeByModuleCodes', ({ moduleCodes }) =>
  moduleCodes.map((moduleCode) => ({ moduleCode, moduleResourcesCode: resources })),
)

interface Installed {
  moduleCode: string
  moduleVersionResourcesList: { resourcesCode: string; version: string }[]
}

// A resource at 1.0.0 gets a download, one at 1.0.1 is left out. A module with nothing to load
// keeps its entry, with an empty list.
answerAll<{ moduleUpdateResourcesList: Installed[] }>(
  '/business/v1/module_version/queryUpdateModuleResources',
  ({ moduleUpdateResourcesList }) =>
    moduleUpdateResourcesList.map(({ moduleCode, moduleVersionResourcesList }) => ({
      moduleCode,
      resourcesVos: moduleVersionResourcesList
        .filter(({ version }) => version !== MODULE)
        .map(({ resourcesCode }) => ({
          url: `${cdn}/${resourcesCode}_${MODULE}.zip`,
          unzipPath: 'orra/quibo',
          resourcesCode,
          md5: `${resourcesCode}-${MODULE}`,
          versionNumber: MODULE,
        })),
    })),
)
