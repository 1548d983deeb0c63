using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.TreasureHunts.TreasureHuntChooseGameList>("TreasureHunt/ChooseGMTreasureHunt")]
[assembly: Template<Quorzel.TreasureHunts.InTreasureInfo>("TreasureHunt/TreasureHuntInfoPopUp")]

namespace Quorzel.TreasureHunts;

/// <summary>In which game a hunt is played. The choice holds as long as the hunt.</summary>
static class TreasureHuntLBHelper
{
    const string ShowChooseGameModulePopupId = "treasure_hunt_choose_game_module",
        Confirmation = "treasure_hunt_confirm_game_module_popup";

    static TreasureHuntState Slice => UniduxWrapper.State.GetState<TreasureHuntState>();

    public static void ShowChooseGameModule() =>
        PopupsScheduler.Show(
            new BasePopup(ShowChooseGameModulePopupId)
            {
                TemplatePath = "TreasureHunt/ChooseGMTreasureHunt",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );

    public static void ShowConfirmationGameModule(string gameModule)
    {
        var isConfirmed = false;
        PopupsScheduler.Dismiss(ShowChooseGameModulePopupId);
        PopupsScheduler
            .Show<ConfirmGameModulePopup>(
                new BasePopup(Confirmation)
                {
                    TemplatePath = "TreasureHunt/ChooseGMTreasureHuntConfirmation",
                    DismissAnimation = new(PopupAnimation.PopupAnimationTween.ScaleDown)
                    {
                        OnStart = () =>
                        {
                            if (!isConfirmed)
                                Leave();
                        },
                    },
                }
            )
            ?.Render(
                gameModule,
                () =>
                {
                    isConfirmed = true;
                    PopupsScheduler.Dismiss(Confirmation);
                    if (Slice.currentTreasureHunt is { } hunt)
                        TreasureHuntActions.JoinTreasureHunt(
                            hunt.id,
                            gameModule,
                            InTreasureHunt.Instance is { } screen ? screen.ReRender : null,
                            onFailure: Leave
                        );
                },
                () => PopupsScheduler.Dismiss(Confirmation)
            );
    }

    /// <summary>Whoever chooses no game has nothing to see on the hunt's own screen.</summary>
    public static void Leave()
    {
        if (InTreasureHunt.Instance is { Object.IsActive: true })
            OurSceneManager.GetBack();
    }
}

/// <summary>The games in which the open hunt can be played.</summary>
sealed class TreasureHuntChooseGameList : GenericPopupRenderer, ITemplate
{
    bool isChosen;

    public required SceneObject Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new Column("Games", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        return new PopupPanel("ChooseGame", "games")
        {
            Components = { new TreasureHuntChooseGameList { Rows = rows } },
            Children = { PopupPanel.Header("game_event.choose_game"), rows },
        };
    }

    public override void OnPopupDismissed()
    {
        if (!isChosen)
            TreasureHuntLBHelper.Leave();
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<TreasureHuntState>().currentTreasureHunt?.game_modules,
            games =>
            {
                if (games is null)
                    return;
                Rows.DestroyChildrenNow();
                foreach (var game in games)
                {
                    var row = new ListRow("Game") { Start = GameEventGameModuleList.Picture(game), Clicked = { () => Choose(game) } };
                    row.Title.Text = I18n.T("games." + game);
                    Rows.Children.Add(row);
                }
            },
            onlyNew: true
        );

    void Choose(string game)
    {
        isChosen = true;
        TreasureHuntLBHelper.ShowConfirmationGameModule(game);
    }
}

/// <summary>How the open hunt is played.</summary>
sealed class InTreasureInfo : Component, ITemplate
{
    public required LocalizedText Type { get; init; }
    public required LocalizedText Levels { get; init; }

    public static SceneObject Build()
    {
        var info = new InTreasureInfo
        {
            Type = new() { Term = "treasure_hunt.info_type" },
            Levels = new() { Term = "treasure_hunt.info_levels" },
        };
        return new PopupPanel("HuntInfo", "info")
        {
            Components = { info },
            Children =
            {
                PopupPanel.Header("game_events.in_event.event_rules.title"),
                PopupPanel.Field(
                    "Rules",
                    new SceneObject("Type") { Components = { Theme.Body1.Label(Theme.Ivory), info.Type } },
                    new SceneObject("Levels") { Components = { Theme.Body1.Label(Theme.Ivory), info.Levels } },
                    PopupPanel.Line("Way", "treasure_hunt.info_way", Theme.Body1, Theme.Ivory)
                ),
            },
        };
    }

    protected override void WhenEnabled()
    {
        var slice = UniduxWrapper.State.GetState<TreasureHuntState>();
        Type.SetParameter(
            "TYPE",
            I18n.TFixer(
                "games."
                    + (slice.currentTreasureHuntUser?.selected_game_module ?? slice.currentTreasureHunt?.game_modules?.FirstOrDefault())
            )
        );
        Levels.SetParameter("NUMBER", $"{slice.currentTreasureHunt?.competition_road_levels?.Count ?? 0}");
    }
}
