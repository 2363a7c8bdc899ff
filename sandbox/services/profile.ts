/*
 * Changes the avatar and the nation of the requesting player directly in his `info`, where the
 * account replies find them. UpdateAvatar and UpdateNation compare the value with the known
 * choices before they store it.
 */
import { avatarFaces } from '#core/config/avatars'
import { NationCode } from '#core/config/nations'
import { SubdomainName } from '#core/net/subdomains'
import { anything, text, whole } from '../fields'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'

const nations: readonly string[] = Object.values(NationCode)

export default service(SubdomainName.PORTAL, ({ get, post }) => {
  post('api/Account/UpdateAvatar', { Avatar: whole }, ({ input, player }) => {
    // Avatars count from 1, so the length of the list is itself a valid number: with 20 faces, 20
    // is accepted, and 0 and 21 are refused.
    if (input.Avatar < 1 || input.Avatar > avatarFaces.length) refuse(-1, 'Ảnh đại diện không tồn tại')
    player.info.AvatarID = input.Avatar
    return done({ Message: 'Cập nhật ảnh đại diện thành công' })
  })
  post('api/Account/UpdateNation', { NationCode: text }, ({ input, player }) => {
    if (!nations.includes(input.NationCode)) refuse(-1, 'Quốc gia không tồn tại')
    player.info.NationCode = input.NationCode
    return done({ Message: 'Cập nhật quốc gia thành công' })
  })

  // These requests are only sent by older clients.
  get('api/Account/GetAvatar', {}, ({ player }) => done({ Avatar: player.info.AvatarID }))
  // The name, birth date and gender may have any form, because the handler stores only the avatar.
  const profile = { AccountName: anything, DateOfBirth: anything, Avatar: whole, Gender: anything }
  post('api/Account/UpdateProfile', profile, ({ input, player }) => {
    player.info.AvatarID = input.Avatar
    return done()
  })
})
