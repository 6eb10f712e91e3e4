/*
 * Creates the models when the module loads, for GlobalDataCenter to list by type.
 */
import { ActivityData } from './ActivityData'
import { Assets } from './Assets'
import { loginData } from './LoginData'
import { SettingData } from './SettingData'
import { StatusData } from './StatusData'
import { UserData } from './UserData'

/** The six models, one of each. */
export class ModelProvider {
  /**
   * Made beside `userId`, which reads this same object; a second instance here would hide logins
   * from it.
   */
  static readonly loginDataModel = loginData
  static readonly assetsDataModel = new Assets()
  static readonly statusDataModel = new StatusData()
  static readonly userDataModel = new UserData()
  static readonly settingDataModel = new SettingData()
  static readonly activityDataModel = new ActivityData()
}
