using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Menus;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The line above the cards: in which order they come, which are left out, and what else there is to know.</summary>
sealed class FilterStateChanger : Component
{
    const string Location = "All Competitions";

    /// <summary>What the store calls an order, what is told of it, and its term.</summary>
    static readonly (string? Type, string Told, string Term)[] orders =
    [
        (null, "", "competitions.sort.newest"),
        ("money_a", "money", "competitions.sort.cheapest"),
        ("money_d", "money", "competitions.sort.dearest"),
        ("time", "time", "competitions.sort.soonest"),
        ("me", "me", "competitions.sort.fullest"),
    ];

    public required DropDownField order { get; init; }
    public required ActionMenu more { get; init; }
    public required WebViewButton rules { get; init; }

    /// <param name="beside">Stands in the same line.</param>
    public static SceneObject Build(SceneObject beside)
    {
        var filters = new FilterStateChanger
        {
            order = new("Order") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
            more = new("More"),
            rules = new() { title = WebViewButton.CompetitionRules, page = "competition-rules" },
        };
        return new Row("Filters", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Components = { filters, filters.rules },
            Children = { filters.order, beside, filters.more },
        };
    }

    protected override void WhenStarted()
    {
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateStartFilter(false));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateShuffleFilter(false));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateSortType(null));
        order.Component.Options = Array.ConvertAll(orders, option => I18n.T(option.Term));
        order.Component.ValueChanged.AddListener(index => UpdateSortType(orders[index].Type, orders[index].Told));
        AddFilter(
            "competitions.filter.auto_accept",
            "Auto Accept Filter",
            "competition_auto_accept_filter_clicked",
            CompetitionReducer.ActionCreator.UpdateStartFilter
        );
        AddFilter(
            "competitions.filter.shuffle",
            "Shuffle Seats Filter",
            "competition_shuffle_seats_filter_clicked",
            CompetitionReducer.ActionCreator.UpdateShuffleFilter
        );
        Add("competitions.all_games", "games", AllCompetitionsView.Show);
        Add("competitions.icons_info.title", "info", () =>
        {
            CompetitionsAnalytics.LogInAppButton("Info", Location);
            PopupsScheduler.Show(new BasePopup("icons_info_popup") { TemplatePath = "Competitions/IconsInfoPopUp" });
        });
        Add("competitions.rules", "rules", rules.OpenURL);
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.show_organizers_leaderboard == true)
            Add("competitions.organizers", "leaderboard", CompetitionOrganizerLeaderboard.Open);
    }

    static void UpdateSortType(string? type, string told)
    {
        CompetitionsAnalytics.LogInAppButton("Sorting Competitions by " + told, Location);
        Report("competition_index_sort_clicked", new() { ["sort"] = told });
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateSortType(type));
    }

    /// <summary>A tick says that it is on.</summary>
    void AddFilter(string term, string button, string trigger, Func<bool, CompetitionReducer.Action> change)
    {
        Image? tick = null;
        tick = Add(term, "check", () =>
        {
            var isOn = tick!.Enabled = !tick.Enabled;
            CompetitionsAnalytics.LogInAppButton(button, Location);
            Report(trigger);
            UniduxWrapper.Dispatch(change(isOn));
        });
        tick.Enabled = false;
    }

    /// <returns>Its icon.</returns>
    Image Add(string term, string icon, Action press) =>
        more.Component.AddOption(I18n.T(term), Icon.Load(icon), press).Row.Get<SideMenuOption>()!.iconImage!;

    static void Report(string trigger, Dictionary<string, string?>? values = null) =>
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.competitions_list, values)));
}
