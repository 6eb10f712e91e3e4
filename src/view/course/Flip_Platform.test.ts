/*
 * Follows a voice recording through start, stop, hand-in, failures, a change of child, and a
 * restart. The phone does not answer by itself: each call to record or upload puts its reply
 * function into `owed`, and the test settles it when it wants, mostly through `reply`. `sent`
 * reads back what the phone was asked, and `asked` what the server was. `record` goes through one
 * complete recording, and `comeBack` leaves the page and opens it again.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Brio } from '../../bridge'
import { E_TYPE_DATA, EVENT_NAME, GlobalDataCenter, isOpen, PAGE_CONFIG, PROTO, ViewUtil } from '../../core'
import { phoneSays, restart, serverSays, views } from '../../core/fixture'
import { comes, pageOf, prepare, show, tapSoon } from '../../core/pageFixture'
import { clock, type Node } from '../../engine'
import { middle, tap, tapOn } from '../../engine/display/testing'
import { mantle } from '../../framework'
import { Resend } from '../common/Resend'
import { Flip_Platform } from './Flip_Platform'

const recording = { returnCode: 0, savePath: '/record/a.wav', duration: 4 }
/**
 * The `id` and `status` from the phone are what the notice to the server repeats.
 */
const arrived = { returnCode: 0, param: { id: 3, status: 1 } }
const failed = { returnCode: 1 }
const signature = { id: 3, ossDomain: 'https://oss/', path: 'u/a.wav', secret: 1 }

let page: Flip_Platform
let asked: ReturnType<typeof serverSays>
/** The replies that the phone still owes. */
let owed: ((reply: object) => void)[]

beforeEach(async () => {
  // an earlier test may have left a recording that never arrived
  localStorage.clear()
  await prepare()
  // A recording is kept for one child, so somebody has to be logged in before the page opens.
  await logIn('a child')
  const { GET_SIGN, RECORDAUDIO, NOTIFY, ADD_STUDY_LOG } = PROTO
  asked = serverSays({ [GET_SIGN]: signature, [RECORDAUDIO]: null, [NOTIFY]: null, [ADD_STUDY_LOG]: null })
  owed = []
  const later = () => new Promise((resolve) => owed.push(resolve))
  // Both actions share `later`, so `owed` holds the replies to starts, stops and uploads in a
  // single queue, in the order of the calls.
  phoneSays({ soundRecording: later, upload: later })
  await open()
})

async function open(lessonId = 7): Promise<void> {
  const respData = { userStarNum: 12, audioDesc: '讲一讲', userAudio: '', duration: 0 }
  const params = { respData, lessonId, resourceCode: 'prompt.mp3' }
  page = await show(Flip_Platform, PAGE_CONFIG.FAN_ZHUAN_JIANG_TAI, params)
  await clock.advance(50)
}
async function comeBack(lessonId?: number): Promise<void> {
  await press(page._bt_back)
  await clock.advance(1000)
  await open(lessonId)
}
const logIn = (userId: string) => GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_LOGIN_DATA, { userId })

/** What the phone was asked to record and to upload. */
const sent = () =>
  phoneSays().mock.calls.flatMap(([action, data]) => (/soundRecording|upload/.test(action) ? [[action, data]] : []))

async function press(button: Node): Promise<void> {
  tap(button)
  await clock.advance(50)
}
async function reply(data: object): Promise<void> {
  // Answers the oldest open request. If the phone was not asked for anything, this throws and the
  // test fails.
  owed.shift()!(data)
  await clock.advance(50)
}
/**
 * Uses up two replies, one for the start and one for the stop, so the next one belongs to the
 * upload. The path comes with the answer to the stop.
 */
async function record(savePath = recording.savePath): Promise<void> {
  await press(page.btn_record)
  await reply({ returnCode: 0 })
  // A button that has just appeared takes no taps yet, so the next press has to wait.
  await clock.advance(500)
  await press(page.btn_stop)
  await reply({ ...recording, savePath })
  await clock.advance(500)
}
const START = ['soundRecording', { type: 1 }]
const STOP = ['soundRecording', { type: 2 }]

test('a recording is handed in, and the lesson and the course list load anew', async () => {
  await GlobalDataCenter.instance.setData(E_TYPE_DATA.TYPE_ASSETS, { stars: 12 })
  const fresh = vi.fn()
  // Passes the event's name on, so the order of the two events can be compared below.
  for (const event of [EVENT_NAME.FRESH_COURSE, EVENT_NAME.FRESH_COURSELIST])
    Brio.eventBus.once(event, fresh, () => fresh(event))
  await record()
  await press(page.btn_dui)
  expect(sent().at(-1)).toEqual(['upload', { action: 'normal', resPath: '/record/a.wav', param: signature }])
  // during the upload neither button does anything
  await press(page.btn_dui)
  await press(page.btn_reset)
  // The three calls are start, stop and one upload, so the extra taps have added none.
  expect([sent().length, page.box_upload.visible]).toEqual([3, true])
  await reply(arrived)
  const recordUrl = 'https://oss/u/a.wav'
  // The order is part of the check: the recording is signed for, registered and announced before
  // the study log counts the step. `recordUrl` joins the signature's `ossDomain` and `path`.
  expect(asked.mock.calls).toMatchObject([
    [PROTO.GET_SIGN, { name: 'a.wav', ext: 'wav' }],
    [PROTO.RECORDAUDIO, { attachId: 3, lessonId: 7, path: 'u/a.wav', recordTime: 4, recordUrl }],
    [PROTO.NOTIFY, { id: 3, status: 1 }],
    [PROTO.ADD_STUDY_LOG, { studyType: 3, status: 2, chapterId: 7, lessonId: 7 }],
    [PROTO.ASSESTS, undefined],
  ])
  expect([page.lable_miao.text, page.click_box.visible]).toEqual(['4s', true])
  expect(fresh.mock.calls).toEqual([[EVENT_NAME.FRESH_COURSELIST], [EVENT_NAME.FRESH_COURSE]])
  // a finger that taps on would end the celebration before it is seen
  expect(() => tap(page.click_box)).toThrow('deaf')
  await clock.advance(600)
  tap(page.click_box)
  expect(isOpen(PAGE_CONFIG.FAN_ZHUAN_JIANG_TAI)).toBe(false)
})

// The columns are the step that fails, its path on the server, the phone's return code for the
// upload, and the message. The upload has no path, as it fails on the phone.
test.each([
  ['the signature', PROTO.GET_SIGN, 0, '请求获取签名数据出错'],
  ['the upload', undefined, 1, '录音上传失败'],
  ['the registration', PROTO.RECORDAUDIO, 0, '录音上传失败'],
  ['the notice', PROTO.NOTIFY, 0, '录音上传失败'],
])('when %s fails the child can hand in again', async (_, path, returnCode, told) => {
  const toast = vi.spyOn(ViewUtil, 'toast')
  if (path) serverSays({ [path]: new mantle.CSDKError('') })
  await record()
  await press(page.btn_dui)
  // Without a signature no upload begins, so in the first case the phone owes no reply.
  if (owed.length) await reply({ returnCode, param: { id: 3, status: 1 } })
  expect(toast).toHaveBeenLastCalledWith({ content: told, showTime: 500 })
  expect([page.box_upload.visible, page.click_box.visible]).toEqual([true, false])
  expect(asked).not.toHaveBeenCalledWith(PROTO.ADD_STUDY_LOG, expect.anything())
  asked.mockClear()
  // A new try starts over with the signature, whichever step has failed.
  await press(page.btn_dui)
  expect(asked).toHaveBeenCalledWith(PROTO.GET_SIGN, expect.anything())
})

test('a recording that is still on its way when another child logs in is not counted for that child', async () => {
  await record()
  await press(page.btn_dui)
  asked.mockClear()
  await logIn('a sister')
  await reply(arrived)
  // The other child logged in before the upload was answered, so not even the registration goes
  // out.
  expect(asked).not.toHaveBeenCalled()
})

test('the step is not counted for a child who logs in while the recording of another is registered', async () => {
  // Changes the login in the middle of the notice, which is after the registration and before the
  // study log.
  serverSays({ [PROTO.NOTIFY]: () => logIn('a sister') })
  await record()
  await press(page.btn_dui)
  await reply(arrived)
  expect(asked).toHaveBeenCalledWith(PROTO.NOTIFY, expect.anything())
  expect(asked).not.toHaveBeenCalledWith(PROTO.ADD_STUDY_LOG, expect.anything())
})

test('a recording that failed to arrive after the child had left can be handed in again', async () => {
  await record()
  await press(page.btn_dui)
  // A copy of the storage while the upload is pending, put back at the end of the test.
  const disk = { ...localStorage }
  await comeBack()
  expect(page.box_upload.visible).toBe(false)
  await reply(failed)
  // The failure reaches the page that is open now, not the one that began the upload, and brings
  // the box for handing in back.
  expect(page.box_upload.visible).toBe(true)
  expect(() => tap(page.btn_dui)).toThrow('deaf')
  // The recording belongs to lesson 7 and to this child, so neither lesson 8 nor the sister in
  // lesson 7 gets to see it.
  await comeBack(8)
  expect(page.box_upload.visible).toBe(false)
  await logIn('a sister')
  await comeBack()
  expect(page.box_upload.visible).toBe(false)
  await logIn('a child')
  await comeBack()
  await clock.advance(500)
  await press(page.btn_dui)
  expect(sent().at(-1)).toMatchObject(['upload', { resPath: '/record/a.wav' }])
  await reply(arrived)
  expect(page.click_box.visible).toBe(true)
  await clock.advance(600)
  tap(page.click_box)
  await clock.advance(1000)
  await open()
  // Once it has been handed in, the recording is no longer offered.
  expect(page.box_upload.visible).toBe(false)
  // the app ended while it was on its way
  Object.assign(localStorage, disk)
  await comeBack()
  expect(page.box_upload.visible).toBe(true)
})

test('a newer recording replaces the one that is still on its way', async () => {
  await record()
  await press(page.btn_dui)
  await comeBack()
  // Taken out of the queue, so that the replies in `record` go to the new recording and this
  // upload can be answered late.
  const late = owed.shift()!
  await record('/record/b.wav')
  await press(page.btn_dui)
  asked.mockClear()
  late(arrived)
  await clock.advance(50)
  // The replaced recording has arrived, but nothing is registered for it.
  expect(asked).not.toHaveBeenCalled()
  await comeBack()
  // This answers the upload of the second recording, as the first has been taken out of the queue
  // above.
  await reply(failed)
  await clock.advance(500)
  await press(page.btn_dui)
  expect(sent().at(-1)).toMatchObject(['upload', { resPath: '/record/b.wav' }])
})

test('a child who is recording can go on when an earlier recording fails to arrive', async () => {
  await record()
  await press(page.btn_dui)
  await comeBack()
  const late = owed.shift()!
  await press(page.btn_record)
  // The old upload fails while the start of the new recording is unanswered. The box for handing
  // in must not come up in place of the stop button.
  late(failed)
  await clock.advance(50)
  await reply({ returnCode: 0 })
  expect([page.box_upload.visible, page.btn_stop.visible]).toEqual([false, true])
})

test('a child who leaves although the step was not counted keeps the recording, and can hand it in again', async () => {
  const toast = vi.spyOn(ViewUtil, 'toast')
  serverSays({ [PROTO.ADD_STUDY_LOG]: new mantle.CSDKError('') })
  // The real page is needed here for its button to leave.
  views.Resend = Resend
  await record()
  await press(page.btn_dui)
  await reply(arrived)
  await tapSoon(() => pageOf(Resend).btnLeave)
  await clock.advance(50)
  expect([page.box_upload.visible, page.click_box.visible]).toEqual([true, false])
  // The child must not be told of a success when the step was not counted.
  expect(toast).not.toHaveBeenCalledWith(expect.objectContaining({ content: '上传成功' }))
  asked.mockClear()
  await press(page.btn_dui)
  expect(asked).toHaveBeenCalledWith(PROTO.GET_SIGN, expect.anything())
})

test('a finger that taps on hits neither the stop button nor what takes its place', async () => {
  // right of the middle "hand in" takes the place of "stop"
  const place = middle(page.btn_stop, 40)
  await press(page.btn_record)
  await reply({ returnCode: 0 })
  // These taps land where the stop button has just appeared, and no stop may go out.
  await tapOn(place, 6)
  expect(sent()).toEqual([START])
  await clock.advance(500)
  await press(page.btn_stop)
  await reply(recording)
  // The same place now belongs to the button that hands in. No upload may start, and the box must
  // stay.
  await tapOn(place, 6)
  expect([sent(), page.box_upload.visible]).toEqual([[START, STOP], true])
})

test.each([true, false])(
  'a phone call ends the recording, which can then be handed in; the phone has answered the start: %s',
  async (answered) => {
    const away = () => Brio.eventBus.event(EVENT_NAME.BACK_GROUND)
    // Nothing is being recorded yet, so this must not send a stop; the check below finds a single
    // one.
    away()
    await press(page.btn_record)
    if (answered) await reply({ returnCode: 0 })
    away()
    if (!answered) await reply({ returnCode: 0 })
    expect(sent()).toEqual([START, STOP])
    await reply(recording)
    away()
    // Runs past the limit of one minute, which must not send another stop for a recording that has
    // already ended.
    await clock.advance(61_000)
    await press(page.btn_dui)
    expect(sent().slice(2)).toMatchObject([['upload', { resPath: '/record/a.wav' }]])
  },
)

test('a phone that first asks for permission, in front of the app, records afterwards', async () => {
  await press(page.btn_record)
  Brio.eventBus.event(EVENT_NAME.BACK_GROUND)
  // `pop` takes the newest request, which is the stop. The start stays in the queue and is
  // answered below, after the app is in front again.
  owed.pop()!(failed)
  Brio.eventBus.event(EVENT_NAME.FRONT_GROUND)
  await reply({ returnCode: 0 })
  expect([sent(), page.btn_stop.visible]).toEqual([[START, STOP], true])
})

test('the child hears the task again, records anew, and leaves', async () => {
  const played = vi.spyOn(mantle, 'playMusic')
  await press(page.btn_play_m)
  expect(played.mock.calls).toEqual([['prompt.mp3', 1]])
  await record()
  await press(page.btn_reset)
  await record()
  // Recording anew sends a second start and stop, and nothing is uploaded until the child hands
  // in.
  expect([page.box_upload.visible, sent()]).toEqual([true, [START, STOP, START, STOP]])
  tap(page._bt_back)
  expect(isOpen(PAGE_CONFIG.FAN_ZHUAN_JIANG_TAI)).toBe(false)
})

test('the voice that reads the task stops before the recording begins', async () => {
  const silenced = vi.spyOn(mantle, 'stopMusic')
  await press(page.btn_record)
  expect([silenced.mock.calls.length, sent()]).toEqual([1, [START]])
})

test('the child sees its task and its stars', () => {
  expect([page.label_title.text, page.label_start.text]).toEqual(['讲一讲', '12'])
})

test('a recording ends after a minute', async () => {
  await press(page.btn_record)
  await reply({ returnCode: 0 })
  // The press and the reply took 50 ms each, so this is 59.9 s after the tap and the next step
  // 60.1 s, on either side of the minute.
  await clock.advance(59_800)
  expect(sent()).toEqual([START])
  await clock.advance(200)
  expect(sent()).toEqual([START, STOP])
})

test('a refused recording is not stopped later', async () => {
  await press(page.btn_record)
  await reply({ returnCode: 1 })
  // A time limit left running after the refusal would send a stop within this time.
  await clock.advance(61_000)
  expect([sent(), page.btn_record.visible]).toEqual([[START], true])
})

test.each([true, false])(
  'the microphone goes off when the page closes; the phone has answered the start: %s',
  async (answered) => {
    await press(page.btn_record)
    if (answered) await reply({ returnCode: 0 })
    await press(page._bt_back)
    expect(sent()).toEqual([START, STOP])
  },
)

test('a slow microphone that comes on after its page has closed goes off again', async () => {
  await press(page.btn_record)
  await press(page._bt_back)
  // the microphone wasn't on yet, so the first stop fails
  owed.pop()!(failed)
  // The start succeeds only now, with its page gone, so a second stop has to follow.
  await reply({ returnCode: 0 })
  expect(sent()).toEqual([START, STOP, STOP])
})

test('a recording survives a restart, before and after it is handed in, and can then be heard', async () => {
  await record()
  await restart()
  // The restart builds a new page, so the old object must not be used any longer.
  page = pageOf(Flip_Platform)
  await press(page.btn_dui)
  expect(sent().at(-1)).toMatchObject(['upload', { resPath: '/record/a.wav' }])
  await reply(arrived)
  await restart()
  page = pageOf(Flip_Platform)
  // After its arrival the recording is not offered for handing in again, but its length is still
  // known.
  expect([page.box_upload.visible, page.lable_miao.text]).toEqual([false, '4s'])
  const played = vi.spyOn(mantle, 'playMusic')
  const waves = vi.spyOn(page.play_luyin, 'play')
  tap(page.btn_play_sound)
  // The sound now comes from the server's address and not from the path on the phone.
  expect(played.mock.calls).toEqual([['https://oss/u/a.wav', 1]])
  const second = 'luyin_play'
  // The recording lasts 4 seconds: the waves start once for each of them and then stop.
  await comes(() => waves.mock.calls.flat(), [second, second, second, second, 'luyin_stop'])
})
