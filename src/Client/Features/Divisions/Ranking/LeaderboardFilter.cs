using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Divisions;

/// <summary>Whom a ranking shows, and whether friends see the player in theirs.</summary>
sealed class LeaderboardFilter : Component
{
    public const string Country = "country",
        Friends = "friends";

    const string Question = "hide_friend_leaderboard";

    readonly Dictionary<string, GenericButton> buttons = [];
    string chosen = "";
    bool isCurrentSeason = true;

    /// <summary>Told the filter that the player has chosen: empty for all players.</summary>
    public UiEvent<string> Changed { get; } = [];

    /// <summary>The setting of the server may be another now.</summary>
    public UiEvent FriendsToggled { get; } = new();

    public required SettingSwitch friendsToggleButton { get; init; }
    public required SceneObject friendsToggle { get; init; }
    public required Image countryFlag { get; init; }

    public static SceneObject Build()
    {
        var (toggle, flag) = (new SettingSwitch("ShowToFriends"), new Image { KeepsProportions = true, TakesRays = false });
        var row = new Row("FriendsSwitch", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children = { PopupPanel.Line("Text", "divisions.leaderboard.filter.show_me", Theme.Body2, Theme.Ivory), toggle },
        };
        var filter = new LeaderboardFilter
        {
            friendsToggleButton = toggle,
            friendsToggle = row,
            countryFlag = flag,
        };
        var bar = new Row("Buttons", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            ExpandsWidth = true,
            Children =
            {
                filter.Add("", "world", "divisions.leaderboard.filter.global"),
                filter.Add(Country, null, "divisions.leaderboard.filter.country"),
                filter.Add(Friends, "friends", "divisions.leaderboard.filter.friends"),
            },
        };
        return new Column("Filter", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Components = { filter },
            Children = { bar, row },
        };
    }

    public void UpdateFilterVisuals(string value)
    {
        chosen = value;
        foreach (var (name, button) in buttons)
            button.Surface = name == value ? Theme.ChosenRow : Theme.Row;
        EnableFriendsFilterToggle(isCurrentSeason);
    }

    /// <param name="state">Whether the running season is looked at: earlier ones stay as they were.</param>
    public void EnableFriendsFilterToggle(bool state)
    {
        isCurrentSeason = state;
        friendsToggle.SetActive(Helper.ShouldEnableFilters() && state && chosen == Friends);
    }

    public void SetFriendsToggleState(bool state) => friendsToggleButton.Component.ForceToggle(state);

    public void SetCountryFlagImage(string? code)
    {
        var country = string.IsNullOrEmpty(code) ? SignedIn.User?.country_code : code;
        if (!string.IsNullOrEmpty(country) && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { } constants)
            ImageLoader.LoadSpriteToTarget(constants.GetCountryFlag(country.ToLowerInvariant()), countryFlag);
    }

    public void SetButtonsInteractable(bool state)
    {
        foreach (var button in buttons.Values)
            button.Interactable = state;
    }

    protected override void WhenCreated()
    {
        friendsToggleButton.Component.AddListener(HandleFriendsToggle);
        UpdateFilterVisuals(chosen);
    }

    protected override void WhenEnabled()
    {
        var settings = SignedIn.Settings;
        buttons[""].Object.SetActive(Helper.ShouldEnableFilters());
        buttons[Country].Object.SetActive(settings is { division_leaderboard_filter_country: true });
        buttons[Friends].Object.SetActive(settings is { division_leaderboard_filter_friends: true });
    }

    GenericButton Add(string value, string? icon, string term)
    {
        var button = new GenericButton(value == "" ? "global" : value)
        {
            Surface = Theme.Row,
            Height = Theme.Space.TouchTarget,
            Type = Theme.Body2_Bold,
            Term = term,
            Padding = new(Theme.Space.Step, 0),
            IconSize = Theme.IconSize.Small,
        };
        if (icon is not null)
            button.Icon = icon;
        else
            button.Children.Add(new Artwork("Flag", countryFlag, 56, 40));
        button.Component.OnClick(() => Changed.Raise(value));
        buttons[value] = button;
        return button;
    }

    void HandleFriendsToggle(bool isOn)
    {
        if (isOn)
        {
            Tell(true);
            return;
        }
        PopupsScheduler.Show(
            new BasePopup(Question)
            {
                Message = I18n.T("divisions.leaderboard.filter.friends_confirm"),
                CloseBackground = false,
                CloseButton = false,
                Buttons =
                [
                    new() { Title = I18n.T("confirm"), Callback = () => Answer(() => Tell(false)) },
                    new() { Title = I18n.T("cancel"), Callback = () => Answer(FriendsToggled.Raise) },
                ],
            }
        );
    }

    static void Answer(Action action)
    {
        PopupsScheduler.Dismiss(Question);
        action();
    }

    /// <summary>After a failure the switch shows again what holds.</summary>
    void Tell(bool isShown) => DivisionsActions.ToggleFriendsLeaderboard(isShown, FriendsToggled.Raise, () =>
        {
            if (this != null)
                SetFriendsToggleState(!isShown);
        });
}
