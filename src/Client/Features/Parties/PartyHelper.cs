using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: Quorzel.StillToCome("PartyGamePicker")]

namespace Quorzel.Parties.Scripts.Helpers;

/// <summary>What all screens of parties ask.</summary>
public static partial class PartyHelper
{
    const int ShortestName = 4, LongestName = 19;

    /// <param name="partyName">Counted in UTF-16 units.</param>
    public static bool IsNameValid(string? partyName) => partyName is { Length: >= ShortestName and <= LongestName };

    public static string PartySelectedGameKey(long partyId) => FormattableString.Invariant($"Party{partyId}SelectedGame");

    /// <summary>Empty while none is chosen.</summary>
    public static string PartySelectedGame(long partyId) => StorageHelper.ES3_Load(PartySelectedGameKey(partyId), "");

    public static void UpdatePartySelectedGame(long partyId, string currentGame) => StorageHelper.ES3_Save(PartySelectedGameKey(partyId), currentGame);

    /// <param name="callback">Runs after a game was chosen.</param>
    public static void OpenChangeGamePopup(Action? callback) => PopupsScheduler.Show(new BasePopup<PartyGamePickerParameters>("party_game_picker")
    {
        TemplatePath = "PartyGamePicker",
        OpenAnimation = new(BottomUpChildContainer),
        DismissAnimation = new(TopDownChildContainer),
        BackgroundColor = SkiaSharp.SKColors.Transparent,
        Parameters = { GameSelected = callback },
    });

    /// <summary>Asks friends into the current party.</summary>
    public static void InviteToParty() => NotYet.Tell("Inviting to a party");

    public static string GetPartyPopupName() => "party_profile_popup";

    public static bool ShouldShowWelcomingPopup() => IsFirst(StorageHelper.ShowPartiesWelcomingPopup) && OurSceneManager.InPortraitScene();

    public static bool ShouldShowShareButtonTooltip() => IsFirst(StorageHelper.ShowPartiesShareButtonTooltip);

    public static bool ShouldShowNewTag() => IsFirst(StorageHelper.ShowPartiesNewTag);

    public static bool ShouldShowStatsNewTag() => IsFirst(StorageHelper.ShowStatsNewTag);

    public static bool IsStatsEnabled() => SignedIn.Settings?.parties_stats == true;

    public static bool IsWallpapersEnabled() => SignedIn.Settings?.parties_wallpapers == true;

    /// <summary>Opens the profile of the party whose conversation is open.</summary>
    public static void RedirectToPartyProfile() => NotYet.Tell("The profile of a party");

    static bool IsFirst(string key) => StorageHelper.ES3_Load(key, true);
}

public sealed class PartyGamePickerParameters
{
    public Action? GameSelected { get; set; }
}
