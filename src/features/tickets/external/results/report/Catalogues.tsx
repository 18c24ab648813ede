/*
 * Draws one boxed row for each place where a report's entries occur in the catalogue tree: the
 * names on the way down, the node's own name and the department that answers for it. The entries
 * carry nothing but ids, so the names come from matching them against the loaded roots.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Icon } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { externalOperations } from '@/services/tasks/external/operations'
import { resolveCatalogues, unknown } from '../rules'

/**
 * One element serves every gap: the path A, B with the node C reads A > B > C.
 */
const arrow = <Icon name="chevron_right" size={16} color={colors.text.tertiary} />

/** Where a report is filed, and who answers for that. The report can be read without it, so a failure shows nothing. */
export function Catalogues({ entries }: { entries: { id: Id }[] }) {
  const roots = useLoad(() => externalOperations.get_all_catalog(), [])
  // Until the roots are there, no entry resolves and even the label stays away. An id found under
  // two roots gives two rows, which is why the rows are keyed by place and not by id.
  const resolved = resolveCatalogues(entries, roots.value ?? [])
  if (!resolved.length) return null
  return (
    <Fact label="Danh mục">
      {resolved.map(({ node, path }, place) => (
        <View key={place} style={styles.box}>
          {path.map((name, depth) => (
            <Fragment key={depth}>
              {depth > 0 && arrow}
              <Text text={name} />
            </Fragment>
          ))}
          {arrow}
          <Text text={node.name || '--'} />
          <Text
            color={colors.text.tertiary}
            style={{ flexShrink: 1 }}
            text={`- Chịu trách nhiệm: ${node.responsibilityDepartment?.department_Name || unknown}`}
          />
        </View>
      ))}
    </Fact>
  )
}

const styles = StyleSheet.create({
  box: {
    ...commonStyle.rowCenter,
    flexWrap: 'wrap',
    gap: 4,
    padding: 10,
    borderWidth: 1,
    borderColor: colors.separator.opaque,
    borderRadius: borderRadius.element,
  },
})
