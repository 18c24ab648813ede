/** Asks a service, and gives what is to be done with the answer. */
type Load = () => Promise<() => void>
type Job = { load: Load; hasFailed?: boolean; timer?: ReturnType<typeof setTimeout>; done?: Promise<void> }

/** What a form still waits for: at most one look-up for each cell, whose newest alone counts, and uploads. */
export function createJobs(notify: () => void) {
  const jobs = new Map<string, Job>()
  const uploads = new Set<Promise<boolean>>()
  const running = () => [...jobs].filter(([, job]) => !job.hasFailed)

  async function run(key: string, job: Job) {
    clearTimeout(job.timer)
    const apply = await job.load().catch(() => undefined)
    if (jobs.get(key) !== job) return
    if (apply) jobs.delete(key)
    else job.hasFailed = true
    apply?.()
    notify()
  }

  function cancel(key: string) {
    clearTimeout(jobs.get(key)?.timer)
    jobs.delete(key)
  }

  function start(key: string, load: Load, delay = 0) {
    cancel(key)
    const job: Job = { load }
    jobs.set(key, job)
    const begin = () => {
      job.done = run(key, job)
    }
    if (delay) job.timer = setTimeout(begin, delay)
    else begin()
  }

  return {
    start,
    cancel,
    isBusy: () => uploads.size > 0 || running().length > 0,
    isUploading: () => uploads.size > 0,
    stateOf(key: string) {
      const job = jobs.get(key)
      return job && (job.hasFailed ? ('failed' as const) : ('loading' as const))
    },
    track<Result>(upload: Promise<Result>) {
      const done: Promise<boolean> = upload
        .then(
          () => true,
          () => false,
        )
        .finally(() => {
          uploads.delete(done)
          notify()
        })
      uploads.add(done)
      notify()
      return upload
    },
    /**
     * Waits for everything, also for what an answer starts in its turn. Failed look-ups are asked once more. False when
     * an upload failed.
     */
    async flush() {
      for (const [key, { load, hasFailed }] of [...jobs]) if (hasFailed) start(key, load)
      let isWhole = true
      while (uploads.size || running().length) {
        const lookUps = running().map(([key, job]) => (job.done ??= run(key, job)))
        if ((await Promise.all([...uploads, ...lookUps])).includes(false)) isWhole = false
      }
      return isWhole
    },
    /** Gives the way back: later look-ups are dropped, and those that are open now are asked again. */
    checkpoint() {
      const open = [...jobs]
      return () => {
        for (const key of [...jobs.keys()]) cancel(key)
        for (const [key, { load }] of open) start(key, load)
      }
    },
  }
}
