import { StyleSheet } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { FormField, type FormFieldProps } from '../fields/FormField'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import { AddMedia, type AddMediaProps } from './AddMedia'
import { MediaStrip } from './MediaStrip'

type MediaFieldProps = Pick<FormFieldProps, 'isRequired' | 'error' | 'position'> & AddMediaProps & { label: string }

/**
 * The photos, videos and files of a form. They go up when it is saved, and stay here when that fails:
 *
 *     const save = useAction(async () => VelmoraTask.saveTicket({ ...ticket, attachments: await uploadOrFail(files) }))
 *     <MediaField label="Hình ảnh, video" value={files} onChange={setFiles} />
 */
export function MediaField({ label, isRequired, error, position, ...media }: MediaFieldProps) {
  const { value, onChange } = media
  return (
    <FormField label={label} isRequired={isRequired} error={error} position={position}>
      <MediaStrip wraps items={value} onChange={onChange}>
        <AddMedia {...media}>
          {open => (
            <Pressable aria-label={`Thêm ${label}`} onPress={open} style={styles.add}>
              <Icon name="plus" size={24} color={colors.blue} />
              <Text preset="App/Caption/12 - Regular" color={colors.labels.accent} text="Thêm" />
            </Pressable>
          )}
        </AddMedia>
      </MediaStrip>
    </FormField>
  )
}

const styles = StyleSheet.create({
  add: {
    ...commonStyle.center,
    width: 80,
    height: 80,
    gap: 2,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.gray40,
    borderRadius: borderRadius.element,
  },
})
