using System.Net;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

[assembly: AtLoad<Quorzel.SettingsReducer>]

namespace Quorzel;

public abstract partial class SettingsReducer : IAtLoad
{
    public const string name = "Settings";

    public enum ActionType
    {
        UpdateUser,
        UpdateConsts,
        MergeUser,
        UpdateCookies,
        UpdateUserInfo,
        UpdateTokensLogs,
        UpdateFavoriteGames,
        UpdateUserGroup,
        UpdateUserUnapprovedGroup,
        UpdateBan,
        UpdateNPSShow,
        UpdateGameSettings,
        UpdateVoiceChatPlayersVolumes,
        UpdateVoiceChatTickets,
        UpdateCardStyle,
        UpdateHelpShiftMessagesCount,
        AddOffersCount,
        AddGroupJoinRequest,
        RemoveGroupJoinRequest,
        RemoveAllGroupJoinRequest,
        UpdateSafeTokens,
        UpdateSafeNextAllowedPurchase,
        UpdateUserGuestGroup,
        RemoveUserDeletion,
        MergeUserSettings,
        UpdateSilverTokens,
        UpdateCollectablesOnBoarding,
        UpdateXpsData,
        UpdateXpsLogs,
        SetDeletedClubsList,
        UpdateBio,
        UpdateProfileSettings,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        SignedIn.LookIn(
            () => UniduxWrapper.State.GetState<SettingsState>().user,
            () => UniduxWrapper.State.GetState<SettingsState>().user_settings
        );
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public User? User;
        public UserSettings? user_settings;
        public string[]? errors;
        public Consts? Consts;
        public List<Cookie>? Cookies;
        public GroupJoinRequest? join_request;
        public TokensLog[]? tokensLog;
        public string[]? FavoriteGames;
        public Group? myGroup;
        public Group? myGuestGroup;
        public string? banDate;
        public bool shouldShowNPSPopUp;
        public float gameVolume;
        public Dictionary<long, int>? playersVolumes;
        public int voiceChatTickets;
        public string? cardStyle;
        public int helpShiftMessagesCount;
        public int offersCount;
        public long? groupGuestId;
        public ReleaseNotes? release_notes;
        public YearlySummary? summary_page;
        public int safeTokens;
        public DateTime? safeNextAllowedPurchase;
        public int silverTokens;
        public bool userGotCollectionsOnboarding;
        public XpsData? xpsData;
        public XpsLogResponse? xpsLogs;
        public List<Group>? deletedGroupsList;
        public string? bio;
        public ProfileSettings? profile_settings;
    }
}
