import { getReplyField, mutation, pagedQuery, query, required } from '#/core/operations/operation';
import { preferences } from '#/core/preferences/preferences';
import { commentUpdates } from '#/models/comments/commentUpdates';
import { postUpdates } from '#/models/feed/postUpdates';
import { toPostDetailsEntity } from '#/models/feed/records';
import {
  toFetchMicroserviceDataHobbiesEntity,
  toFetchMicroserviceDataLanguageEntity,
  toFetchMicroserviceDataSkillsEntity,
} from './catalogues';
import {
  UserHobbiesResponseData,
  UserLanguagesResponseData,
  UserSkillsResponseData,
} from './options';
import { ownProfileUpdates } from './ownProfileUpdates';
import {
  toProfileUserEntity,
  toReceivedAppreciationEntity,
  toReceviedAwardEntity,
  type UserProfileDetailEntity,
} from './records';
import {
  ProfileUserResponseData,
  UploadProfilePictureResponse,
  UserAppreciationResponseData,
  UserCreatedFeeds,
  UserProfileDetail,
  UserProfileUpdateResponseData,
  UserRewardRecognitionResponseData,
} from './replies';

const profileOperation = {
  tag: 'profile_mobile',
  query: 'profile_mobile.query.user_detail_query_new',
  reply: ProfileUserResponseData,
};
const getProfileUser = (reply: ProfileUserResponseData | undefined) =>
  reply?.data?.fetchuserdetailById?.data?.[0];

/** Loads a profile. An empty id stands for the signed-in user. */
export const fetchProfileUser = query({
  ...profileOperation,
  variables: (userId: string) => ({ user_id: userId }),
  result: (reply) => toProfileUserEntity(getProfileUser(reply)),
});

/**
 * Loads the profile that the user wants to edit. Throws if the response is empty, because saving an empty
 * profile would delete the user's data.
 */
export const fetchOwnProfile = query({
  ...profileOperation,
  variables: () => ({ user_id: '' }),
  result: (reply) => toProfileUserEntity(required(getProfileUser(reply), 'data')),
});

/** Uploads a new photo of the signed-in user. Returns its URL. */
export const uploadProfilePicture = mutation({
  tag: 'profile_mobile',
  query: 'profile_mobile.Mutation.profileimage_update_query',
  uploadFolder: 'user_profile_dir',
  variables: () => ({ add_data: { image_type: 1 } }),
  reply: UploadProfilePictureResponse,
  result: (reply) => reply?.data?.uploadProfilePictureResponseModel?.profileImage ?? '',
  rejection: (url) => (url ? undefined : ''),
  publishUpdates: (_, profileImageDp) => publishPhotoChange(profileImageDp),
});

export function publishPhotoChange(profileImageDp: string): void {
  ownProfileUpdates.change('', { profileImageDp });
  // The photo is also shown next to the user's posts and comments.
  postUpdates.reload();
  commentUpdates.reload();
}

/** Updates the given fields in the profile of the user. Other fields don't change. */
export const updateProfile = mutation({
  tag: 'profile_mobile',
  query: 'profile_mobile.Mutation.updateprofile_query_pidetails',
  variables: (changes: Partial<UserProfileDetailEntity>) => ({
    add_data: toRequestFields(changes),
  }),
  reply: UserProfileUpdateResponseData,
  publishUpdates: (changes) => {
    ownProfileUpdates.change('', ({ details }) => ({
      userProfileDetailEntity: [details.copyWith(changes)],
    }));
    ownProfileUpdates.reload();
  },
});

/** Converts the names of the fields to those of the backend. */
function toRequestFields(changes: Partial<UserProfileDetailEntity>) {
  const { fields } = UserProfileDetail;
  return Object.fromEntries(
    Object.entries(changes).map(([name, value]) => [
      fields[name as keyof typeof fields].key,
      value,
    ]),
  );
}

export const fetchAppreciations = pagedQuery({
  tag: 'profile_mobile',
  query: 'profile_mobile.query.user_appreciations_query',
  variables: (userId: string) => ({ user_id: userId }),
  reply: UserAppreciationResponseData,
  result: (reply) =>
    toReceivedAppreciationEntity.list(
      getReplyField(reply, 'fetchUserAppreciations')?.receivedAppreciations,
    ),
});

/** Loads the awards that a colleague has received. An empty id stands for the signed-in user. */
export const fetchRewardsAndRecognition = pagedQuery({
  tag: 'profile_mobile',
  query: 'profile_mobile.query.user_reward_and_recognition',
  variables: (userId: string) => (userId ? { user_id: userId } : {}),
  reply: UserRewardRecognitionResponseData,
  result: (reply) =>
    toReceviedAwardEntity.list(
      getReplyField(reply, 'fetchUserRewardsAndRecognition')?.receviedAward,
    ),
});

/**
 * Loads the posts of a colleague. An empty id stands for the signed-in user, whose id is then sent. Without
 * an id, the backend may return the posts of all users.
 */
export const getUserCreatedPosts = pagedQuery({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.disscusionOnGroup',
  variables: (author: string) => ({ created_by: Number(author || preferences().get('user_id')) }),
  reply: UserCreatedFeeds,
  result: (reply) => toPostDetailsEntity.list(reply?.data?.discussionOnGroup?.postDetails),
});

// Swedish and Canadian French are missing on purpose. The backend has labels in these languages, but users
// see the English ones.
const labelLanguages = [
  'en',
  'de',
  'es',
  'fr',
  'pl',
  'ar',
  'vi',
  'id',
  'pt',
  'zh',
  'it',
  'ms',
  'nl',
  'th',
] as const;

type CatalogueLabels = { toJson(): Record<string, unknown> };
type Catalogue = Readonly<Record<(typeof labelLanguages)[number], CatalogueLabels>> & {
  langKeySelected: string;
};

/** Returns the labels in the language that the backend has selected. Missing labels are omitted. */
function selectedLabels(catalogue: Catalogue): readonly string[] {
  const language = labelLanguages.find((code) => code === catalogue.langKeySelected) ?? 'en';
  const labels = Object.values(catalogue[language].toJson());
  return labels.filter((label) => typeof label === 'string');
}

const catalogueQuery = (name: string) => ({
  tag: 'language',
  query: 'language.query.microservice_query',
  variables: () => ({ microservice_name: name }),
});

export const fetchInterestOptions = query({
  ...catalogueQuery('interest'),
  reply: UserHobbiesResponseData,
  result: (reply) =>
    selectedLabels(toFetchMicroserviceDataHobbiesEntity(reply?.data?.fetchMicroserviceData)),
});

export const fetchLanguageOptions = query({
  ...catalogueQuery('languages_known'),
  reply: UserLanguagesResponseData,
  result: (reply) =>
    selectedLabels(toFetchMicroserviceDataLanguageEntity(reply?.data?.fetchMicroserviceData)),
});

export const fetchSkillOptions = query({
  ...catalogueQuery('skills'),
  reply: UserSkillsResponseData,
  result: (reply) =>
    selectedLabels(toFetchMicroserviceDataSkillsEntity(reply?.data?.fetchMicroserviceData)),
});
