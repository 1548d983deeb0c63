using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Parties.Scripts.Helpers;

/// <summary>What all screens of parties ask.</summary>
public static partial class PartyHelper
{
    internal const string GamePicker = "party_game_picker";

    const int ShortestName = 4,
        LongestName = 19;

    /// <param name="partyName">Counted in UTF-16 units.</param>
    public static bool IsNameValid(string? partyName) => partyName is { Length: >= ShortestName and <= LongestName };

    public static string PartySelectedGameKey(long partyId) => FormattableString.Invariant($"Party{partyId}SelectedGame");

    /// <summary>Empty while none is chosen.</summary>
    public static string PartySelectedGame(long partyId) => StorageHelper.ES3_Load(PartySelectedGameKey(partyId), "");

    public static void UpdatePartySelectedGame(long partyId, string currentGame) =>
        StorageHelper.ES3_Save(PartySelectedGameKey(partyId), currentGame);

    /// <param name="callback">Runs after a game was chosen.</param>
    public static void OpenChangeGamePopup(Action? callback) =>
        PopupsScheduler.Show(
            new BasePopup<PartyGamePickerParameters>(GamePicker)
            {
                TemplatePath = "PartyGamePicker",
                OpenAnimation = new(BottomUpChildContainer),
                DismissAnimation = new(TopDownChildContainer),
                BackgroundColor = SkiaSharp.SKColors.Transparent,
                Parameters = { GameSelected = callback },
            }
        );

    /// <summary>Asks friends into the current party.</summary>
    public static void InviteToParty()
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            CommonPopupsHelper.ShowSharePopup(
                PartyActions.InviteToParty,
                () => OnSharePress(party.id),
                excludedIDs: [.. party.party_users.Select(member => member.Id)]
            );
    }

    static void OnSharePress(long party) => PartyActions.FetchPartyInvitationLink(party, OnInvitationLinkFetched);

    static void OnInvitationLinkFetched(string? link)
    {
        if (link is not null)
            ShareSheetController.Sharing.ShareText(link);
    }

    public static string GetPartyPopupName() => "party_profile_popup";

    public static bool ShouldShowWelcomingPopup() => IsFirst(StorageHelper.ShowPartiesWelcomingPopup) && OurSceneManager.InPortraitScene();

    public static bool ShouldShowShareButtonTooltip() => IsFirst(StorageHelper.ShowPartiesShareButtonTooltip);

    public static bool ShouldShowNewTag() => IsFirst(StorageHelper.ShowPartiesNewTag);

    public static bool ShouldShowStatsNewTag() => IsFirst(StorageHelper.ShowStatsNewTag);

    public static bool IsStatsEnabled() => SignedIn.Settings?.parties_stats == true;

    public static bool IsWallpapersEnabled() => SignedIn.Settings?.parties_wallpapers == true;

    /// <summary>Opens the profile of the party whose conversation is open.</summary>
    public static void RedirectToPartyProfile() => PartyConversationUIController.OpenPartyProfile.Raise();

    /// <summary>A purchase has arrived, or an item of the player's own.</summary>
    internal static void ShowWhatWasPaidFor()
    {
        RedirectToPartyProfile();
        ToastMessage.ShowText(I18n.T("parties.action_completed"));
    }

    static bool IsFirst(string key) => StorageHelper.ES3_Load(key, true);
}

public sealed class PartyGamePickerParameters
{
    public Action? GameSelected { get; set; }
}
