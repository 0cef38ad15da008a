/*
 * Reads and changes profiles, and lists the options that a user can choose for one. Changes are
 * written straight into the objects that the company's stores hold: the picture into the user, and
 * the other fields into the profile from `profiles(company)`. A missing person is reported with
 * success 0, but a wrong file or an unknown catalogue ends the request with an ErrorReply.
 */
import {
  UserHobbiesResponseData,
  UserLanguagesResponseData,
  UserSkillsResponseData,
} from '#/models/profile/options';
import {
  ProfileUserResponseData,
  UploadProfilePictureResponse,
  UserProfileUpdateResponseData,
} from '#/models/profile/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { findPerson } from '../api/people';
import { storeUpload } from '../api/store-upload';
import { getMap, getText, type Variables } from '../api/variables';
import { interests, languages, skills } from '../company/people/catalogues';
import { type Profile, profiles } from '../company/people/profiles';
import { posts } from '../company/posts/posts';
import { ErrorReply } from '../http/error-reply';
import { toProfile } from '../replies/profile';

export const operations: OperationTable = {
  'profile_mobile.query.user_detail_query_new': (variables, context) => {
    const { company, user } = context;
    // Without a `user_id` the request is about the current user.
    const person = findPerson(company, getText(variables, 'user_id') || user.id);
    const data = person ? [toProfile(person, context)] : [];
    return createReply(ProfileUserResponseData, {
      fetchuserdetailById: { success: person ? 1 : 0, data },
    });
  },

  'profile_mobile.Mutation.profileimage_update_query': async (_, context) => {
    const { company, user, mediaUrl } = context;
    const [file] = context.files;
    // This also covers a request without a file: the optional chain then gives undefined, and its
    // negation is true.
    if (!file?.type.startsWith('image/')) {
      throw new ErrorReply(400, 'PICTURE-400', 'Please choose a picture.');
    }
    // The upload is stored before the user changes. If storing fails, the await throws and the
    // user keeps the old picture.
    user.picture = await storeUpload(company, file);
    return createRecord(UploadProfilePictureResponse, {
      data: {
        uploadProfilePictureResponseModel: {
          profileImage: mediaUrl(user.picture),
          success: '1',
        },
      },
    });
  },

  /** Updates only the fields that are in the request. */
  'profile_mobile.Mutation.updateprofile_query_pidetails': (variables, { company, user }) => {
    updateProfile(profiles(company)(user), getMap(variables, 'add_data'));
    // This has to run after the update, so that it works with the new visibility settings.
    posts(company).removeHiddenCelebrations();
    return createReply(UserProfileUpdateResponseData, { updateUserPiDetails: { success: '1' } });
  },

  'language.query.microservice_query': (variables) => {
    const catalogue = catalogues[getText(variables, 'microservice_name')];
    if (!catalogue) throw new ErrorReply(404, 'CATALOGUE-404', 'There is nothing to choose from.');
    return catalogue();
  },
};

/** Returns profile options. The local backend has them only in English, and says so in the response. */
const englishCatalogue = <T>(en: T) => ({ fetchMicroserviceData: { en, langKeySelected: 'en' } });

/**
 * The keys are the names that requests send. Each entry is a function, so a reply is built only
 * when its catalogue is requested. A name such as 'hobbies' has no entry, and the operation
 * answers it with 404.
 */
const catalogues: Readonly<Record<string, () => { toJson(): object }>> = {
  interest: () => createReply(UserHobbiesResponseData, englishCatalogue(interests)),
  languages_known: () => createReply(UserLanguagesResponseData, englishCatalogue(languages)),
  skills: () => createReply(UserSkillsResponseData, englishCatalogue(skills)),
};

/**
 * Changes the given profile in place. Each old value serves as the default for its field, so a
 * field that is missing from the input keeps its value. The input keys must match the request
 * letter for letter; with a changed key, a field would silently stay as it was.
 */
function updateProfile(profile: Profile, input: Variables): void {
  const { links, visibleFields } = profile;
  // A setting that is present counts as shown for 1 or '1', and as hidden for values such as 0 or
  // null. Only a missing key keeps the old setting.
  const isShown = (name: string, defaultValue: boolean) =>
    name in input ? Number(input[name]) === 1 : defaultValue;
  // Object.assign replaces `links` and `visibleFields` as a whole and doesn't merge them. Each
  // needs its full set of fields here, or the ones left out would be lost.
  Object.assign(profile, {
    bio: getText(input, 'bio', profile.bio),
    interests: getText(input, 'interest', profile.interests),
    languages: getText(input, 'langauage', profile.languages),
    skills: getText(input, 'skills', profile.skills),
    links: {
      facebook: getText(input, 'facebook_url', links.facebook),
      linkedIn: getText(input, 'linkdin_url', links.linkedIn),
      instagram: getText(input, 'instagram_url', links.instagram),
      twitter: getText(input, 'twitter_url', links.twitter),
      website: getText(input, 'presonal_website', links.website),
    },
    visibleFields: {
      birthday: isShown('birthdate_visibility', visibleFields.birthday),
      phone: isShown('primary_mobile_visibility', visibleFields.phone),
      firstDay: isShown('joindate_visibility', visibleFields.firstDay),
    },
  } satisfies Partial<Profile>);
}
