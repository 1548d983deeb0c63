using System.Globalization;
using Quorzel.Models;

namespace Quorzel;

public abstract partial class SettingsReducer
{
    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var settings = state.GetState<SettingsState>();
            ReduceSlice(settings, action);
            if (settings.user != null)
                ReduceUser(settings.user, action);
            if (settings.user_settings != null)
                ReduceUserSettings(settings.user_settings, action);
            return state;
        }

        static void ReduceSlice(SettingsState settings, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateUser:
                    settings.user = action.User;
                    settings.user_settings = action.user_settings;
                    settings.user_settings?.SettleTimes();
                    settings.errors = action.errors;
                    settings.release_notes = action.release_notes;
                    settings.summary_page = action.summary_page;
                    break;
                case ActionType.UpdateConsts:
                    settings.consts = action.Consts;
                    break;
                case ActionType.MergeUser:
                    settings.user = action.User;
                    break;
                case ActionType.MergeUserSettings:
                    settings.user_settings = action.user_settings;
                    break;
                case ActionType.UpdateCookies:
                    settings.Cookies = action.Cookies;
                    break;
                case ActionType.UpdateTokensLogs:
                    settings.tokensLog = action.tokensLog;
                    break;
                case ActionType.UpdateFavoriteGames:
                    settings.FavoriteGames = action.FavoriteGames ?? [];
                    break;
                case ActionType.UpdateGameSettings:
                    settings.gameVolume = action.gameVolume;
                    break;
                case ActionType.UpdateVoiceChatPlayersVolumes:
                    settings.voiceChatPlayersVolumes.Merge(action.playersVolumes ?? []);
                    break;
                case ActionType.UpdateCardStyle:
                    settings.cardStyle = ReadCardStyle(action.cardStyle) ?? settings.cardStyle;
                    break;
                case ActionType.UpdateHelpShiftMessagesCount:
                    settings.helpShiftMessagesCount = action.helpShiftMessagesCount;
                    break;
            }
        }

        static void ReduceUser(User user, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateUserGroup:
                    user.group = action.myGroup;
                    break;
                case ActionType.UpdateBan:
                    user.chat_ban_till = action.banDate;
                    break;
                case ActionType.UpdateVoiceChatTickets:
                    user.voice_chat_tickets = action.voiceChatTickets;
                    break;
                case ActionType.AddGroupJoinRequest:
                    (user.group_join_requests ??= []).Add(action.join_request!);
                    break;
                case ActionType.RemoveGroupJoinRequest:
                    user.group_join_requests = user.group_join_requests?.FindAll(request =>
                        request.group_id != action.join_request!.group_id
                    );
                    break;
                case ActionType.RemoveAllGroupJoinRequest:
                    user.group_join_requests?.Clear();
                    break;
                case ActionType.UpdateUserGuestGroup:
                    user.group_for_guest = action.myGuestGroup;
                    user.group_guest_id = action.groupGuestId;
                    break;
                case ActionType.RemoveUserDeletion:
                    user.deleted_at = null;
                    break;
                case ActionType.UpdateSilverTokens:
                    user.silver_tokens = action.silverTokens;
                    break;
                case ActionType.UpdateXpsData:
                    user.xps_data = action.xpsData;
                    break;
                case ActionType.UpdateXpsLogs:
                    user.xpsLogs = action.xpsLogs;
                    break;
                case ActionType.SetDeletedClubsList:
                    user.deletedClubsList = action.deletedGroupsList;
                    break;
                case ActionType.UpdateBio:
                    user.bio = action.bio;
                    break;
                case ActionType.UpdateProfileSettings:
                    user.profile_settings = action.profile_settings;
                    break;
            }
        }

        static void ReduceUserSettings(UserSettings settings, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateUserUnapprovedGroup:
                    settings.unapproved_group = action.myGroup;
                    break;
                case ActionType.UpdateNPSShow:
                    settings.show_nps = action.shouldShowNPSPopUp;
                    break;
                case ActionType.AddOffersCount:
                    settings.offers_count += action.offersCount;
                    break;
                case ActionType.UpdateSafeTokens when settings.safe != null:
                    settings.safe.tokens = action.safeTokens;
                    break;
                case ActionType.UpdateSafeNextAllowedPurchase when settings.safe != null:
                    settings.safe.next_allowed_purchase = action.safeNextAllowedPurchase;
                    break;
                case ActionType.UpdateCollectablesOnBoarding:
                    settings.user_got_collections_onboarding = true;
                    break;
            }
        }

        /// <summary>The text may come from a damaged file.</summary>
        static LocalConsts.CardStyle? ReadCardStyle(string? text)
        {
            if (int.TryParse(text, CultureInfo.InvariantCulture, out var number) && Enum.IsDefined((LocalConsts.CardStyle)number))
                return (LocalConsts.CardStyle)number;
            Log.Warning($"There is no card style '{text}'");
            return null;
        }
    }
}
