using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The older profile: a popup for any player, on which stand the same buttons, rows and sections as on the newer page.</summary>
public sealed partial class LoadProfile : PopupRenderer<ProfilePopupParameters>
{
    const double OpeningTime = 0.4;
    const float OpensAt = 0.9f,
        WideScale = 0.75f,
        OpensWideAt = 0.63f;

    /// <summary>None before the popup has come in.</summary>
    User? currentUser;
    float timeSpent;
    bool isFilled;

    public User? GetCurrentUser => currentUser;

    public long GetCurrentUserId() => currentUser?.id ?? 0;

    public bool IsMyProfile() => currentUser is not null && UserHelper.IsMyUser(currentUser);

    static bool IsWide => OurSceneManager.InLandScapeScene();

    static User? Fetched => UniduxWrapper.State.GetState<GlobalState>().PlayerProfile;

    public override void OnPopupLoaded(ProfilePopupParameters parameters)
    {
        QuorzelHandlers.VarduneLog(
            new ProfileEvent("open_player_profile")
            {
                is_my_profile = parameters.IsMyProfile,
                player_profile_id = parameters.Id,
                source = parameters.Source,
            }
        );
        parameters.Callback?.Invoke(this);
    }

    /// <summary>Shows the player anew, with what has changed about him.</summary>
    public void SetUser(User player)
    {
        currentUser = player;
        head.Picture.Component.SetUser(player);
        head.Name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        head.ShowFacts(player);
        head.Cover.Render(player, null, useSupplementaryCoverUrl: false);
        sections.Update(player);
        ShowSections();
        editButton.Object.SetActive(IsMyProfile() && PlayerProfileHelper.IsEditProfileEnabled());
    }

    protected override void WhenEnabled()
    {
        var (from, to) = IsWide ? (OpensWideAt, WideScale) : (OpensAt, 1);
        Transform.LocalScale = new(from);
        Transform.ScaleTo(to, OpeningTime).Ease(Ease.OutBack);
    }

    protected override void WhenStarted()
    {
        if (Fetched is not { } player)
            return;
        if (IsWide)
            // As high as the screen, although it is drawn smaller.
            Transform.SizeDelta = Transform.SizeDelta with { Y = Transform.Size.Y / WideScale - Transform.Parent!.Size.Y };
        chips.Setup(player);
        chips.Block.SetActive(chips.HasAny);
        buttons.IsRevealed = true;
        buttons.SetupButtons(player, new());
        sideMenu.Setup(player);
        sideMenu.IsReady = true;
        sections.Enter(player, new(), Object, ShowSections);
        isFilled = true;
        SetUser(player);
        SettingsReducer.On(this, _ => TakeOwnRecord());
        Analytics.SendEvent("ProfileOpened");
    }

    protected override void Step() => timeSpent += Time.Delta;

    protected override void WhenDestroyed() =>
        QuorzelHandlers.VarduneLog(
            new ProfileEvent("close_player_profile")
            {
                is_my_profile = IsMyProfile(),
                player_profile_id = GetCurrentUserId(),
                time_spent = timeSpent,
            }
        );

    /// <summary>A new name, picture or worn item of the player's own is seen at once.</summary>
    void TakeOwnRecord()
    {
        if (!IsMyProfile() || SignedIn.User is not { } me || currentUser is not { } shown || Seen(me) == Seen(shown))
            return;
        (shown.login, shown.avatar, shown.active_custom_items) = Seen(me);
        SetUser(shown);
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(shown));

        static (string?, string?, string?) Seen(User player) => (player.login, player.avatar, player.active_custom_items);
    }

    void ShowSections()
    {
        if (!isFilled)
            return;
        foreach (var panel in sections.Panels)
        {
            var setting = panel.SettingIn(currentUser?.profile_settings);
            // Collectables that are hidden say so themselves. Where nothing is set, the server decides.
            var isShown =
                panel.IsOffered
                && (
                    panel.Key == "collectables"
                        ? setting is not null || PlayerProfileHelper.ProfileCollectableDefaultState()
                        : setting is not { enabled: false }
                );
            var isNew = isShown && !panel.Place.ActiveSelf;
            panel.Show(isShown);
            if (isNew)
                panel.Change();
        }
    }
}

public class ProfilePopupParameters
{
    public bool IsMyProfile { get; set; }
    public long Id { get; set; }

    /// <summary>Where it was opened from.</summary>
    public string? Source { get; set; }
    public Action<LoadProfile>? Callback { get; set; }
}
