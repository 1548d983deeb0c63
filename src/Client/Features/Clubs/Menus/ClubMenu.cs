using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A way in the menu of the open club.</summary>
/// <param name="IsShown">For the club and the player.</param>
sealed record ClubMenuEntry(string Name, string Icon, string Term, Func<Group, User, bool> IsShown, Action Press);

/// <summary>What the menu of a club offers, and to whom.</summary>
static class ClubMenu
{
    public const string Popup = "club_settings_popup";

    public static readonly ClubMenuEntry[] Entries =
    [
        new("infoButton", "info", "inclub.about", (_, _) => true, () => InClubScene.ins?.OpenClubInfo("Info")),
        new("rulesButton", "rules", "inclub.rules", (_, _) => true, () => ShowPage("club_rules", "Clubs/ClubRules")),
        new(
            "inviteButton",
            "friends-add",
            "inclub.invite",
            (club, player) => club.approved && ClubsHelper.IsMember(club, player),
            () => InClubScene.ins?.InvitePeople()
        ),
        new(
            "requestButton",
            "friends",
            "inclub.requests",
            (club, player) => IsStaff || (club.approved && ClubsHelper.CanSeeTab(club, player, "requests")),
            () => InClubScene.ins?.OpenSubSceneByName("requests")
        ),
        new(
            "guestsButton",
            "guests",
            "inclub.guests_list",
            (club, _) => club.groupGuest is { enabled: true },
            () => InClubScene.ins?.OpenGuestsList()
        ),
        new(
            "sendNotification",
            "notifications",
            "clubs.send_notification",
            (club, player) => club.approved && ClubsHelper.IsSuperMember(club, player),
            Notify
        ),
        new(
            "actionsViewPanel",
            "log",
            "inclub.log",
            (club, player) => IsStaff || (club.approved && ClubsHelper.IsSuperMember(club, player)),
            () => ShowPage("club_actions_log", "Clubs/ClubActionsLog")
        ),
        new(
            "enableGuestButton",
            "unlock",
            "inclub.guests.settings",
            (club, _) => MayLetGuestsIn && club.approved,
            () => PopupsScheduler.Show(new BasePopup("enable_guest_mode_popup") { TemplatePath = "Clubs/EnableGuestModePopup" })
        ),
        new("enableVoiceButton", "microphone", "inclub.voice.open", (club, _) => MayOpenVoice(club) && club.approved, OpenVoice),
        new(
            "disableVoiceButton",
            "microphone-off",
            "inclub.voice.close",
            (club, player) =>
                HasVoice
                && (ClubsHelper.IamVoiceCreator(club, player) || ClubsHelper.IsCreator(club, player))
                && club is { approved: true, group_voice: not null },
            () => InClubVoice.ins?.DisableVoiceMode()
        ),
        new("guideButton", "help", "clubs.guide.title", (_, _) => true, ClubsScene.OpenIconsGuidePopup),
        new(
            "clubSettingButton",
            "settings",
            "inclub.settings",
            (club, player) => !ClubsHelper.IsGuest(club, player),
            () =>
                PopupsScheduler.Show(
                    new BasePopup("club_settings")
                    {
                        TemplatePath = "Clubs/ClubSettings",
                        OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                        DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
                    }
                )
        ),
    ];

    static bool IsStaff => SignedIn.Settings is { can_ghost_groups: true };

    static bool MayLetGuestsIn => SignedIn.Settings is { allow_group_guests: true } && ClubsHelper.Can(ClubsHelper.ENABLE_GUESTS);

    static bool HasVoice => SignedIn.Settings is { enable_club_voice_platform: true };

    static long VoiceBannedUntil => UniduxWrapper.State.GetState<ClubsState>().currentGroup?.voice_platform_banned_until ?? 0;

    static bool IsVoiceBanned => VoiceBannedUntil > new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds();

    public static GenericButton Make(ClubMenuEntry entry) =>
        new(entry.Name)
        {
            Surface = Theme.Row,
            Icon = entry.Icon,
            IconColor = Theme.Brass,
            Type = Theme.ButtonS,
            Term = entry.Term,
            Height = Theme.Space.TouchTarget,
            Padding = new(Theme.Space.BetweenTargets, 0),
        };

    /// <param name="buttons">In the order of the entries.</param>
    public static void Bind(GenericButton[] buttons)
    {
        foreach (var (entry, button) in Entries.Zip(buttons))
        {
            button.Component.OnClick(() =>
            {
                // Other popups may have the menu's own id, so it goes first.
                PopupsScheduler.Dismiss(Popup);
                entry.Press();
            });
        }
    }

    public static void Draw(GenericButton[] buttons)
    {
        if (UniduxWrapper.State.GetState<ClubsState>().currentGroup is not { } club || SignedIn.User is not { } player)
            return;
        foreach (var (entry, button) in Entries.Zip(buttons))
        {
            button.Object.SetActive(entry.IsShown(club, player));
            if (entry.Name == "enableVoiceButton")
                button.Object.Get<TransparencyGroup>()!.Alpha = IsVoiceBanned ? 0.5f : 1;
        }
    }

    static bool MayOpenVoice(Group club) => HasVoice && ClubsHelper.Can(ClubsHelper.CREATE_VOICE) && club.group_voice is null;

    static void Notify()
    {
        if (ClubsHelper.Can(ClubsHelper.CREATE_NOTIFICATION))
            ClubsActions.CanSendNotification();
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    static void OpenVoice()
    {
        if (!IsVoiceBanned)
        {
            PopupsScheduler.Show(new BasePopup("enable_voice_mode_popup") { TemplatePath = "Clubs/EnableVoiceModePopup" });
            return;
        }
        var end = DateTimeOffset.FromUnixTimeSeconds(VoiceBannedUntil).ToLocalTime();
        PopupsScheduler.Show(
            new BasePopup("club_banned_popup") { Message = I18n.T("clubs.voice_platform.banned", "UNTIL", $"{end:D} - {end:T}") }
        );
    }

    /// <summary>As large as a page of the club, whose home gives way to it.</summary>
    static void ShowPage(string id, string template) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                TemplatePath = template,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp)
                {
                    OnStart = () => InClubScene.ins?.HideHomeTemporary(true),
                },
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown)
                {
                    OnStart = () => InClubScene.ins?.HideHomeTemporary(false),
                },
            }
        );
}
