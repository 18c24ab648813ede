/*
 * Collects file kinds, reaction faces, pictures for empty screens and the two ribbons for first
 * and second place. Most entries only choose a sign and a colour for a shared drawing. `mailPage`
 * draws the folded sheet and lays any sign on it, which is how the draft page gets a wavy line
 * where the others get a glyph. In `ribbon` the lower edge goes back by `width - middle` and then
 * by `middle`, so it ends at x 0 again: 29 and 14 give steps of 15 and 14.
 */
import type { ReactNode } from 'react'
import { settingApp } from '../../settingApp'
import { face } from '../faces'
import { fileSheet } from '../fileSheets'
import { glyph, type LineName } from '../glyph'
import { fill, place, stroke } from '../picture'
import { emptyRows, scene } from '../scenes'
import { disc, line, picture } from '../shapes'

/**
 * The same object goes to each `fileSheet` call below, so one edit resizes the whole row of file
 * icons.
 */
const file = { size: 18 }

/** A page of a mailbox that holds nothing. */
const mailPage = (sign: ReactNode) =>
  picture([130, 130], fill('#EAF2FF', 'M35 0h79.5v130H16V19z'), fill('#94BCFF', 'M35 0v19H16z'), sign)
/**
 * At a scale of 2.6 a glyph 24 wide becomes 62.4, which from x 34 ends at 96.4, close to centred
 * on the 130 wide page. The line scales too: 1.2 comes out at about 3.1, near the 3 of the draft
 * page's wave.
 */
const emptyMailbox = (name: LineName) => mailPage(place(34, 40, 2.6, glyph(name, '#7FAFFF', { width: 1.2 })))

/** Laid over the corner of a card. */
const ribbon = (width: number, middle: number, colour: string, digit: string) =>
  picture(
    [width, 37],
    fill(colour, `M0 .5h${width}v36l-${width - middle}-7-${middle} 7z`),
    stroke('white', 'M8.3 10.4L7 20.2M12.6 10.4l-1.3 9.8M5.8 13.4h8.4M5.2 17.2h8.4', 1.7),
    stroke('white', digit, 2.2),
  )

/**
 * Shared by two spellings of the key, so both show the same scene.
 */
const notRated = scene('star_01', [86, 60])

/** Kinds of files, reactions, and what stands over the text where there is nothing to show. */
export const pictures = {
  iconFileDocx: fileSheet('W', '#2979FF', file),
  iconFileXlxs: fileSheet('X', '#30C894', file),
  iconFilePdf: fileSheet('PDF', '#FC625D', file),
  iconFileRar: fileSheet('compress', '#7569BB', file),
  iconFileZip: fileSheet('compress', '#FDBD41', file),
  iconFileTxt: fileSheet('text', '#2979FF', file),
  iconFileOther: fileSheet('?', '#81899B', file),
  icon_image: fileSheet('image', '#7569BB', file),

  like_users: face('like'),
  love_users: face('love'),
  care_users: face('care'),
  haha_users: face('haha'),
  wow_users: face('wow'),
  sad_users: face('sad'),
  angry_users: face('angry'),
  iconEXCELLENT: face('care', 48),
  iconPOSITIVE: face('smile', 48),
  iconPOSSIBLE: face('like', 48),
  iconOTHER: line('message_dots_square', 48, settingApp.colorTextDisable, { width: 1.4 }),
  iconNONE: line('message_x_square', 48, settingApp.colorTextDisable, { width: 1.4 }),

  no_data: emptyRows('search'),
  ArtWorks: emptyRows('check_square'),
  image_no_data: emptyRows('bell'),
  icon_nodata_follower: emptyRows('users'),
  icon_no_comment: scene('message_text_square'),
  no_birth_day: scene('cake', [114, 80]),
  iconNotRate: notRated,
  iconNotRatr: notRated,
  ticketSuccess: disc('check', 120, '#30C894', { radius: 40, halo: true }),
  no_data_draft: mailPage(
    stroke('#7FAFFF', 'M34 77c2-14 6-25 10-25s8 27 12 27 8-29 12-29 7 29 10 29 5-19.5 8-19.5S91 77 96 77', 3),
  ),
  no_data_Inbox: emptyMailbox('inbox'),
  no_data_Star: emptyMailbox('star_01'),
  no_data_Send: emptyMailbox('send'),
  no_data_Trash: emptyMailbox('trash'),
  no_data_lable: emptyMailbox('tag'),
  no_data_storage: emptyMailbox('archive'),

  topOne: ribbon(29, 14, '#FFCC00', 'M17.6 12.6l3.1-2.1V20'),
  topTwo: ribbon(30, 14.48, '#22C993', 'M17.6 12.9a2.7 2.7 0 1 1 4.7 1.9L17.6 20h5.6'),
}
