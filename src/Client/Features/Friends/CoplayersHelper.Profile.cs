using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.UserProfile;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel;

public static partial class CoplayersHelper
{
    internal const string BadgesPopup = "user_achievements_lobby";

    static readonly PerRun<User?> fetched = new(() => null);

    /// <summary>The profile fetched last.</summary>
    public static User? user => fetched.Value;

    /// <summary>Opens a player's profile.</summary>
    /// <param name="callback">Is given the older profile once it stands; the newer page does without.</param>
    public static void GetUser(long id, bool loadProfile = true, Action<LoadProfile>? callback = null, string? source = null)
    {
        if (SignedIn.Settings?.use_new_profile_page == true)
            UserProfilePage.LoadProfilePage(id);
        else
            GetUserByAPIv4(id, loadProfile, callback, source);
    }

    public static void GetUserByAPIv4(long id, bool loadProfile = true, Action<LoadProfile>? callback = null, string? source = null) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = FormattableString.Invariant($"users/{id}"),
                [QuorzelAPI.REQUEST_METHOD] = "get",
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, body) =>
                    {
                        fetched.Value = Json.Read<MeApi>(body)?.user;
                        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(user));
                        if (loadProfile)
                            ShowProfile(
                                new()
                                {
                                    Id = id,
                                    Source = source,
                                    IsMyProfile = id == SignedIn.User?.id,
                                    Callback = callback,
                                }
                            );
                    }
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    Analytics.Log($"Loading profile APIv4 FAILURE: {response?.StatusCode}");
                    if (loadProfile)
                        CommonPopupsHelper.ShowSomethingWentWrongPopup();
                }),
            }
        );

    public static void GetUserBadgesProgression(Action<ProgressionList>? callback = null) =>
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "user_badges/",
                [QuorzelAPI.REQUEST_METHOD] = "get",
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, body) => callback?.Invoke(Json.Read<ProgressionList>(body) ?? new())
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response => Log.Info($"FAILURE: {response?.StatusCode}")),
            }
        );

    /// <param name="popupParent">Where the lobby stands as part of another screen.</param>
    public static void OpenAchievementsLobby(int groupId = -1, int badgeID = -1, Transform? popupParent = null, Action? onClose = null)
    {
        var isCompact = popupParent != null;
        PopupsScheduler.Show(
            new BasePopup<AchievementsLobbyPopupParameters>(BadgesPopup)
            {
                TemplatePath = "Prefabs/Popups/AchievementsLobby",
                BlurBackground = true,
                ParentTransform = popupParent,
                OpenAnimation = new(isCompact ? BottomUp : None),
                DismissAnimation = new(isCompact ? TopDown : None),
                Parameters = new()
                {
                    GroupId = groupId,
                    BadgeId = badgeID,
                    CompactView = isCompact,
                    CloseAction = onClose,
                },
            }
        );
    }

    /// <summary>How the IDs of all of them begin.</summary>
    internal const string BadgeClaimPopup = "badge_claimed_";

    internal static string GetBadgeClaimPopupId(BadgeClaimed claimData) =>
        FormattableString.Invariant($"{BadgeClaimPopup}{claimData.badge_id}");

    /// <summary>Waits for the popups that were there before.</summary>
    public static void OpenBadgeClaimPopup(BadgeClaimed claimData) =>
        PopupsScheduler.Enqueue(
            new BasePopup<AchievementsClaimingPopupParameters>(GetBadgeClaimPopupId(claimData))
            {
                TemplatePath = "Prefabs/Popups/AchievementsClaimPopup",
                BlurBackground = true,
                SnoozeOptions = new(),
                OpenAnimation = new(None),
                DismissAnimation = new(None),
                Parameters = new() { ClaimData = claimData },
            }
        );

    static void ShowProfile(ProfilePopupParameters parameters) =>
        PopupsScheduler.Show(
            new BasePopup<ProfilePopupParameters>("profile")
            {
                TemplatePath = PlayerProfileHelper.GetPlayerProfilePath(),
                BlurBackground = PlayerProfileHelper.ShowBlurEffectOnProfile(),
                OpenAnimation = new(None),
                DismissAnimation = new(ScaleDownSmoothed),
                Parameters = parameters,
            }
        );
}
