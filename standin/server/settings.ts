/*
 * Keeps each user's app settings and takes new avatars, which go into the user's profile and not
 * into the settings.
 */
import { answer, perUser } from './answers'
import { profile } from './user'

const settings = perUser((user) => ({
  id: 1,
  userId: profile(user).userId,
  eyeProtect: false,
  wifiNotification: false,
  cacheNotification: false,
  autoClear: false,
  autoClearDay: 1,
  ifNotify: false,
  uploadAvatarTimes: 0,
}))

answer('/member/v1/front/user/getAppSetting', (_, user) => settings(user))
// Only the fields that were sent change; `void` keeps the settings out of the answer.
answer('/member/v1/front/user/setAppSetting', (changes, user) => void Object.assign(settings(user), changes))

/** The new picture waits for its review. */
answer<{ avatarUrl: string }>('/member/v1/front/user/setAvatar', ({ avatarUrl }, user) => {
  Object.assign(profile(user), { userAvatarUrl: avatarUrl, userAvatarStatus: 0 })
  settings(user).uploadAvatarTimes++
})
