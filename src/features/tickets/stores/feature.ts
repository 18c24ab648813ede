import { feature } from '@/navigation/routes'
import { campaignForm } from './form/feature'
import { campaignHandling } from './handling/feature'
import { campaignLists } from './lists/feature'
import { maintenance } from './maintenance'
import { campaignRequester } from './requester/feature'
import { iotScm } from './support'

export const storeTickets = feature({
  parts: [maintenance, iotScm, campaignLists, campaignForm, campaignHandling, campaignRequester],
})
