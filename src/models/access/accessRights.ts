import type { AppException } from '#/core/failures/appException';
import { toAppException } from '#/core/failures/uncaughtException';
import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { usePreference } from '#/core/preferences/usePreference';
import { useObservable } from '#/core/state/useObservable';
import type { Query } from '#/core/state/useQuery';
import { fetchMobileAclAccess } from '#/models/home/operations';
import type { MobileAclAccessEntity } from './records';

/** How long the answer holds for those who only come back from another page, in milliseconds. */
const REFRESH_AFTER_MS = 10 * 60_000;

/** Learns what the company has switched on for its people; `may` answers from what was last heard. */
class AccessRightsLoader {
  /** Why the newest request has failed, if it has. */
  readonly failure = new Observable<AppException | undefined>(undefined);
  #underWay: { readonly user: string; readonly end: Promise<void> } | undefined;
  #heardAt = Number.NEGATIVE_INFINITY;

  /** Asks anew, once for all who want to know at that moment. It never rejects: the views tell. */
  readonly refresh = (): Promise<void> => {
    const user = preferences().get('user_id');
    if (this.#underWay?.user !== user) {
      const end = this.#refresh(user).finally(() => {
        if (this.#underWay?.end === end) this.#underWay = undefined;
      });
      this.#underWay = { user, end };
    }
    return this.#underWay.end;
  };

  /** Rights seldom change: asks only if the last answer is old, or never came. */
  readonly refetch = async (): Promise<void> => {
    if (this.failure.value || Date.now() - this.#heardAt > REFRESH_AFTER_MS) await this.refresh();
  };

  async #refresh(user: string): Promise<void> {
    // Another user may have signed in by the time of the answer.
    const isStillHere = () => preferences().get('user_id') === user;
    this.failure.set(undefined);
    try {
      const access = await run(fetchMobileAclAccess);
      if (!isStillHere()) return;
      await storeAccess(access);
      this.#heardAt = Date.now();
    } catch (error) {
      if (isStillHere()) this.failure.set(toAppException(error));
    }
  }
}

export const accessRights = singleton(() => new AccessRightsLoader());

/**
 * Whether the user's rights are known: from the first answer after the sign-in until the sign-out.
 * Views that would jump when they arrive keep a place free for them.
 */
export function useAccessRights(): Query<true> {
  const { failure, refresh } = accessRights();
  const areKnown = usePreference('are_rights_known');
  const latestFailure = useObservable(failure, (latest) => latest);
  return {
    value: areKnown || undefined,
    isLoading: !areKnown && !latestFailure,
    loadFailure: areKnown ? undefined : latestFailure,
    reload: refresh,
  };
}

const storeAccess = (access: MobileAclAccessEntity) =>
  preferences().setAll({
    award_access: access.awardAccess,
    budget_access: access.budgetAccess,
    wishboard_access: access.wishBoardAccess,
    leaderboard_access: access.leaderboardAccess,
    group_access: access.groupAccess,
    reward_access: access.rewardStoreAccess,
    org_chart_access: access.orgChartAccess,
    perk_access: access.perksAccess,
    video_upload_access: access.videoUploadAccess,
    aclMenuList: access.aclMenuList,
    are_rights_known: true,
  });
