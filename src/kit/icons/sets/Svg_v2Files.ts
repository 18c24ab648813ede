/*
 * Provides file icons in two shapes, a page and a square tile, together with the toolbar of the
 * text editor. `fileSheet` combines a sign, a colour and a shape; the same sign and colour usually
 * serve both shapes, so a kind of file stays recognisable. PowerPoint and zip tiles are composed
 * by hand on the same canvas of 24.
 */
import { fileSheet, zipper } from '../fileSheets'
import { given } from '../member'
import { box, fill, place } from '../picture'
import { drawn, picture, solid } from '../shapes'
import { icon } from './parts'

/**
 * Word, forms and links share this blue, so only the sign tells them apart.
 */
const blue = '#2979FF'
const green = '#30C894'
const amber = '#FDBD41'
const red = '#FC625D'
const purple = '#7569BB'
/**
 * Used for archives and unknown files and, through `tool`, for the whole editor toolbar.
 */
const grey = '#81899B'

/**
 * `as const` keeps the type at the literal 'page' instead of widening it to string. `icon_rar_30`
 * spreads this into a new object to add `atTop`, which leaves the shared one unchanged.
 */
const page = { sheet: 'page' } as const
/**
 * The tiles drawn by hand use a square from 2 to 22 with a corner of 3. The zip tile shifts the
 * shared zipper 4 to the left and 1 down, without scaling it.
 */
const tile = { sheet: 'tile' } as const

/**
 * Takes its parameter type from `icon`, so the names allowed here follow that function without a
 * second list.
 */
const tool = (name: Parameters<typeof icon>[0]) => icon(name, 20, grey)

/** Kinds of files, and the tools of the text editor. */
export const files = {
  icon_word_30: fileSheet('W', blue, page),
  icon_excel_30: fileSheet('X', green, page),
  icon_ppt_30: fileSheet('P', amber, page),
  icon_pdf_30: fileSheet('PDF', red, page),
  icon_rar_30: fileSheet('compress', grey, { ...page, atTop: true }),
  icon_form_30: fileSheet('text', blue, page),
  icon_image_30: fileSheet('image', purple, page),
  icon_video_30: fileSheet('video', purple, page),
  icon_sound_30: fileSheet('audio', amber, page),
  icon_other_30: fileSheet('?', grey, page),

  icon_word: fileSheet('W', blue, tile),
  icon_excel: fileSheet('X', green, tile),
  icon_power_point: picture(
    [24, 24],
    fill(amber, box(2, 2, 20, 20, 3)),
    fill('white', box(6, 6, 12, 12, 1.125) + box(7.5, 9.375, 9, 5.25)),
  ),
  icon_pdf: fileSheet('PDF', red, tile),
  icon_zip: picture([24, 24], fill(grey, box(2, 2, 20, 20, 3)), place(-4, 1, 1, fill('white', zipper))),
  icon_form: fileSheet('text', blue, tile),
  icon_image: fileSheet('image', purple, tile),
  icon_media: fileSheet('video', purple, tile),
  icon_other_file: fileSheet('other', grey, tile),
  icon_link: fileSheet('link', blue, tile),
  icon_folder: solid('folder', 24, amber),

  icon_file: drawn([21, 20], given('color', '#677187'), ink => [
    fill(
      ink,
      'M5.5 1.5H11v4.3A2.2 2.2 0 0 0 13.2 8h4.3v8.3a2.2 2.2 0 0 1-2.2 2.2H5.7a2.2 2.2 0 0 1-2.2-2.2V3.5a2 2 0 0 1 2-2zM12.5 1.7l4.8 4.8h-4a.8.8 0 0 1-.8-.8z',
    ),
  ]),
  file_06: icon('newsfeed', 18, grey),
  icon_file_arrow: icon('upload'),
  icon_picture: icon('image'),

  icon_heading: tool('heading_01'),
  icon_paragraph: tool('pilcrow'),
  icon_bold: tool('bold'),
  icon_italic: tool('italic'),
  icon_underline: tool('underline'),
  icon_strike_through: tool('strikethrough_01'),
  icon_numbering: tool('list_ordered'),
  icon_bullet: tool('list'),
  icon_add_image_editor: tool('image_plus'),
  icon_add_link: tool('link_01'),
  icon_undo: tool('flip_backward'),
  icon_redo: tool('flip_forward'),
  icon_keyboard: tool('keyboard_02'),
}
