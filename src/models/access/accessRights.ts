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

/** Milliseconds for which permissions count as fresh when the user returns to a page. */
const REFRESH_AFTER_MS = 10 * 60_000;

/** Loads the permissions of the user. `hasPermission` reads those that were loaded last. */
class AccessRightsLoader {
  /** The error of the latest request, if it failed. */
  readonly failure = new Observable<AppException | undefined>(undefined);
  #currentRequest: Promise<void> | undefined;
  #loadedAt = Number.NEGATIVE_INFINITY;

  /**
   * Loads the permissions. Simultaneous calls share a request. Never rejects, because views show `failure`.
   */
  readonly refresh = (): Promise<void> => {
    this.#currentRequest ??= this.#refresh().finally(() => {
      this.#currentRequest = undefined;
    });
    return this.#currentRequest;
  };

  /** Loads the permissions if they are stale or missing. They seldom change. */
  readonly refetch = async (): Promise<void> => {
    if (this.failure.value || Date.now() - this.#loadedAt > REFRESH_AFTER_MS) await this.refresh();
  };

  async #refresh(): Promise<void> {
    this.failure.set(undefined);
    try {
      await storeAccess(await run(fetchMobileAclAccess));
      this.#loadedAt = Date.now();
    } catch (error) {
      this.failure.set(toAppException(error));
    }
  }
}

export const accessRights = singleton(() => new AccessRightsLoader());

/**
 * Returns a query whose value is `true` once the permissions are loaded. Until then, views can show a
 * placeholder, so that their layout doesn't jump.
 */
export function useAccessRights(): Query<true> {
  const { failure, refresh } = accessRights();
  const areKnown = usePreference('are_rights_known');
  const latestFailure = useObservable(failure, (latestError) => latestError);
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
