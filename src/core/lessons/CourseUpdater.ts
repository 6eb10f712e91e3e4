import { BaseUpdater } from '../phone/BaseUpdater'

/** What the server tells of one lesson package. */
export interface ChapterResource {
  listGameCompleteUrl: string
  /** The package's code. */
  listGameUrl: string
  lessonId: number | string
  chapterResourcesId: number | string
  /** JSON: the lesson's own packages. */
  listLiveChapterConfig?: string
  /** JSON: packages that lessons share, by name. */
  publicLiveChapterConfig?: string
  normalSectionCode?: string
}

/** A zip package; whatever else the server says of it goes to the shell unchanged. */
export interface Resource {
  url: string
  name: string
  unzipPath: string
  fullPath?: string
}

/** What the caller knows of a lesson. */
export interface CourseInfo {
  status?: number
  courseType?: number
  studyType?: number
  reviewType?: number | string | null
  lessonId?: number | string
  /** All stars that the user has earned. */
  star?: number
  /** Stars earned in this section. */
  currentStar?: number
  courseName?: string
  courseDesc?: string
  masterSelectSectionCode?: string
  startPage?: number
  endPage?: number
  /** Questions to play again, by their places in the lesson. */
  questionIndex?: number | readonly number[]
  levelId?: number | string
}

export interface Course extends CourseInfo {
  url: string
  courseId: string
  name: string
  chapterId: number | string
  normalSectionCode?: string
  resource?: Resource[]
}

const ROOT = 'course/'
const MARK = 'video/class'
const PARENT_FOLDER = /(^|[\\/])(\.|%2e){2}([\\/]|$)/i

/** What follows the mark in a package's address, up to `end` if given. Refuses a way out of the lesson folder. */
function folderIn(url: string, end?: string): string {
  const [, rest] = new RegExp(`${MARK}(\\S*)`).exec(url) ?? []
  const length = end === undefined ? rest?.length : rest?.lastIndexOf(`/${end}`)
  const folder = rest?.slice(0, length)
  if (folder === undefined || length === -1 || PARENT_FOLDER.test(folder))
    throw new Error(`无法识别的课程资源地址:${url}`)
  return ROOT + folder
}

/** Turns the server's records into lessons that the shell can fetch and play. */
export class CourseUpdater extends BaseUpdater {
  getCourseConfig(chapterConfig: readonly ChapterResource[]): Course[] {
    return chapterConfig.map((chapter) => ({
      url: chapter.listGameCompleteUrl,
      courseId: chapter.listGameUrl,
      lessonId: chapter.lessonId,
      name: chapter.listGameUrl,
      chapterId: chapter.chapterResourcesId,
      resource: this.resources(chapter),
      normalSectionCode: chapter.normalSectionCode,
    }))
  }

  /** Where a package is unpacked; a shared one at the top. */
  resolveUnzipPath(downloadUrl: string, zipName?: string): string {
    return zipName ? folderIn(downloadUrl, zipName) : ROOT
  }

  /** The package's own folder: its address without the version at the end. */
  getFullPath(downloadUrl: string, zipName?: string): string {
    return zipName ? folderIn(downloadUrl.slice(0, Math.max(0, downloadUrl.lastIndexOf('_')))) : ROOT
  }

  private resources({ listGameUrl, listLiveChapterConfig, publicLiveChapterConfig }: ChapterResource): Resource[] {
    if (!listLiveChapterConfig || !publicLiveChapterConfig) return []
    const own: Record<string, { url: string }> = JSON.parse(listLiveChapterConfig)
    const shared: Record<string, { url: string }> = JSON.parse(publicLiveChapterConfig)
    return [
      ...Object.values(own).map((entry) => ({
        ...entry,
        name: listGameUrl,
        unzipPath: this.resolveUnzipPath(entry.url, listGameUrl),
        fullPath: this.getFullPath(entry.url, listGameUrl),
      })),
      ...Object.entries(shared).map(([name, entry]) => ({
        ...entry,
        name,
        unzipPath: this.resolveUnzipPath(entry.url),
      })),
    ]
  }
}
