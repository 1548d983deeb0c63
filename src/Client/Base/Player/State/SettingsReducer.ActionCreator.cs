using System.Net;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

public abstract partial class SettingsReducer
{
    public static class ActionCreator
    {
        public static Action UpdateUser(MeApi resp)
        {
            resp.user?.ListEmotes();
            return new()
            {
                ActionType = ActionType.UpdateUser,
                User = resp.user,
                user_settings = resp.user_settings,
                errors = resp.errors,
                release_notes = resp.release_notes,
                summary_page = resp.summary_page,
            };
        }

        public static Action UpdateConsts(Consts? consts) => new() { ActionType = ActionType.UpdateConsts, Consts = consts };

        /// <summary>Replaces the player: the caller has merged what is new into it.</summary>
        public static Action MergeUser(User user) => new() { ActionType = ActionType.MergeUser, User = user };

        public static Action UpdateCookies(List<Cookie> cookies) => new() { ActionType = ActionType.UpdateCookies, Cookies = cookies };

        public static Action UpdateTokenLogs(TokensLog[]? tokensLog) =>
            new() { ActionType = ActionType.UpdateTokensLogs, tokensLog = tokensLog };

        /// <summary>Keeps the list for the next start, too.</summary>
        public static Action UpdateFavoriteGames(string[] favoriteGames)
        {
            StorageHelper.WriteStorage(StorageHelper.FavoriteGames, Json.Write(favoriteGames));
            return new() { ActionType = ActionType.UpdateFavoriteGames, FavoriteGames = favoriteGames.Distinct().ToArray() };
        }

        public static Action UpdateUserGroup(Group? group) => new() { ActionType = ActionType.UpdateUserGroup, myGroup = group };

        public static Action UpdateUserUnapprovedGroup(Group? group) =>
            new() { ActionType = ActionType.UpdateUserUnapprovedGroup, myGroup = group };

        public static Action UpdateBan(string? date) => new() { ActionType = ActionType.UpdateBan, banDate = date };

        public static Action UpdateNPSShow(bool show) => new() { ActionType = ActionType.UpdateNPSShow, shouldShowNPSPopUp = show };

        public static Action UpdateGameSettings(float gameVolume) =>
            new() { ActionType = ActionType.UpdateGameSettings, gameVolume = gameVolume };

        public static Action UpdateVoiceChatPlayersVolumes(Dictionary<long, int> volumes) =>
            new() { ActionType = ActionType.UpdateVoiceChatPlayersVolumes, playersVolumes = volumes };

        public static Action UpdateVoiceChatTickets(int tickets) =>
            new() { ActionType = ActionType.UpdateVoiceChatTickets, voiceChatTickets = tickets };

        /// <param name="cardStyle">The number of a card style, as text.</param>
        public static Action UpdateCardStyle(string cardStyle) => new() { ActionType = ActionType.UpdateCardStyle, cardStyle = cardStyle };

        public static Action UpdateHelpShiftMessagesCount(int count) =>
            new() { ActionType = ActionType.UpdateHelpShiftMessagesCount, helpShiftMessagesCount = count };

        public static Action AddOffersCount(int count) => new() { ActionType = ActionType.AddOffersCount, offersCount = count };

        public static Action AddGroupJoinRequest(GroupJoinRequest request) =>
            new() { ActionType = ActionType.AddGroupJoinRequest, join_request = request };

        public static Action RemoveJoinRequest(GroupJoinRequest request) =>
            new() { ActionType = ActionType.RemoveGroupJoinRequest, join_request = request };

        public static Action RemoveAllJoinRequests() => new() { ActionType = ActionType.RemoveAllGroupJoinRequest };

        public static Action UpdateSafeTokens(int tokens) => new() { ActionType = ActionType.UpdateSafeTokens, safeTokens = tokens };

        public static Action UpdateSafeNextAllowedPurchase(DateTime? time) =>
            new() { ActionType = ActionType.UpdateSafeNextAllowedPurchase, safeNextAllowedPurchase = time };

        public static Action UpdateUserGuestGroup(long? guestId, Group? group) =>
            new()
            {
                ActionType = ActionType.UpdateUserGuestGroup,
                groupGuestId = guestId,
                myGuestGroup = group,
            };

        public static Action RemoveUserDeletion() => new() { ActionType = ActionType.RemoveUserDeletion };

        public static Action MergeUserSettings(UserSettings settings) =>
            new() { ActionType = ActionType.MergeUserSettings, user_settings = settings };

        public static Action UpdateSilverTokens(int tokens) => new() { ActionType = ActionType.UpdateSilverTokens, silverTokens = tokens };

        public static Action UpdateCollectablesOnBoarding(bool done) =>
            new() { ActionType = ActionType.UpdateCollectablesOnBoarding, userGotCollectionsOnboarding = done };

        public static Action UpdateXpsData(XpsData? data) => new() { ActionType = ActionType.UpdateXpsData, xpsData = data };

        public static Action UpdateXpsLogs(XpsLogResponse? logs) => new() { ActionType = ActionType.UpdateXpsLogs, xpsLogs = logs };

        public static Action SetDeletedClubsList(List<Group>? clubs) =>
            new() { ActionType = ActionType.SetDeletedClubsList, deletedGroupsList = clubs };

        public static Action UpdateBio(string? bio) => new() { ActionType = ActionType.UpdateBio, bio = bio };

        public static Action UpdateProfileSettings(ProfileSettings? settings) =>
            new() { ActionType = ActionType.UpdateProfileSettings, profile_settings = settings };
    }
}
