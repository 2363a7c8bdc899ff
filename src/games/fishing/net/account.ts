import { type Data, textOf } from './data'
import { Purse } from './Purse'
import { type FishConfigs, readConfig } from './records'

/** The player on the fishing server, which has its own names and coins. It is empty until he is signed in there. */
export const account = {
  UsernameFish: '',
  PasswordFish: '',
  FishConfigs: null as FishConfigs | null,
  purse: new Purse(),

  get CoinFish() {
    return this.purse.coins
  },

  signIn({ username, password, config, cash }: Data) {
    this.UsernameFish = textOf(username)
    this.PasswordFish = textOf(password)
    this.FishConfigs = readConfig(config)
    this.purse.take(cash)
  },

  forget() {
    this.signIn({ cash: 0 })
  },
}
