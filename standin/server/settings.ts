import { answer, perUser } from './answers'

const settings = perUser(() => ({
  id: 1,
  userId: 1,
  eyeProtect: false,
  wifiNotification: false,
  cacheNotification: false,
  autoClear: false,
  autoClearDay: 1,
  ifNotify: false,
  uploadAvatarTimes: 0,
}))

answer('/member/v1/front/user/getAppSetting', (_, user) => settings(user))
answer('/member/v1/front/user/setAppSetting', (changes, user) => void Object.assign(settings(user), changes))
