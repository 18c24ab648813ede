/*
 * Answers the banner list with pictures from the static host: two for company 12, three for any
 * other company.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { bannerOperations } from '../../src/services/ic/banner.ts'
import { answer } from '../service.ts'

answer(bannerOperations.getListBanner)((_, { selectedCompany }) => ({
  data: (selectedCompany === 12 ? ['race', 'health'] : ['health', 'library', 'race']).map(name => ({
    id: name,
    image: `${serviceOrigin('static')}/pictures/${name}.png`,
  })),
}))
