using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Interface;
using Quorzel.NewEdge.GameState;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.HandRussian;

/// <summary>The buttons above the hand. Those that make no sense now are gone.</summary>
sealed class RussianUiController : EngineStateBehaviour
{
    const float ActionWidth = 226,
        IconWidth = 100;

    bool triggeredAction,
        showedEmptyDeck,
        wasMyTurn;

    /// <summary>Since the table was opened.</summary>
    bool isMyFirstTurn = true;

    public required GenericButton goDownButton { get; init; }
    public required GenericButton finishTurnButton { get; init; }
    public required GenericButton drawCardButton { get; init; }
    public required GenericButton passButton { get; init; }
    public required GenericButton resetButton { get; init; }
    public required GenericButton sortBySuitButton { get; init; }
    public required GenericButton sortByRankButton { get; init; }

    /// <summary>Whoever lays nothing draws, as long as there are cards and room for one in the hand.</summary>
    public static bool MayDraw =>
        !HasLaid
        && GameStore.GetStack("stack_deck").Count > 0
        && GameStore.GetMyStack().Count < (int)GameStore.Read("max_cards_per_player", 0);

    static bool HasLaid => (bool)GameStore.Read("player_has_changes", false);

    public static SceneObject Build()
    {
        var ui = new RussianUiController
        {
            goDownButton = Action("GoDown", "in_game.hand.go_down", Theme.Buttons.Green),
            finishTurnButton = Action("FinishTurn", "games.hand_russian.finish_turn", Theme.Buttons.Play),
            drawCardButton = Action("DrawCard", "games.hand_russian.draw_card", Theme.Buttons.Outline),
            passButton = Action("Pass", "games.pass", Theme.Buttons.Outline),
            resetButton = new IconButton("Reset", "undo") { Width = IconWidth },
            sortBySuitButton = new IconButton("SortBySuit", "sort") { Width = IconWidth },
            sortByRankButton = new IconButton("SortByRank", "sort") { Width = IconWidth },
        };
        ui.sortBySuitButton.Picture.Image.Sprite = Resources.Load<Sprite>("Suits/spades");
        return new Row("RussianButtons", 12, Alignment.MiddleRight)
        {
            Transform = { AnchoredPosition = new(120 * TableLayout.AfterReading, -372), Size = new(790, Theme.Space.TouchTarget) },
            Components = { ui },
            Children =
            {
                ui.goDownButton,
                ui.finishTurnButton,
                ui.drawCardButton,
                ui.passButton,
                ui.resetButton,
                ui.sortBySuitButton,
                ui.sortByRankButton,
            },
        };
    }

    [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:state")]
    public void OnPlayerTurn()
    {
        triggeredAction = false;
        if (!showedEmptyDeck && GameStore.InState("in_hand") && !GameStore.IsFakeTurn() && CardsHelper.GetDeckStack() is { Length: 0 })
        {
            showedEmptyDeck = true;
            ToastMessage.ShowText(I18n.T("games.hand_russian.empty_deck"));
        }
        UpdateButtons();
        isMyFirstTurn &= !wasMyTurn || GameStore.IsMyTurn();
        wasMyTurn = GameStore.IsMyTurn();
        var isBusy = !wasMyTurn || !GameStore.InState("in_hand") || GameStore.IsIdle(GameStore.GetMyIndex());
        if (!isBusy && !isMyFirstTurn && GamesHelper.IWentDown() && !RussianOnBoarding.WasShown)
            RussianOnBoarding.Show();
    }

    protected override void WhenCreated()
    {
        goDownButton.Component.OnClick(GoDown);
        finishTurnButton.Component.OnClick(() => Act(new JObject { ["action"] = "finish_turn", ["source"] = GameStore.Source }));
        drawCardButton.Component.OnClick(() =>
        {
            GameStore.gameModule!.TakeFromDeck();
            Wait();
        });
        passButton.Component.OnClick(() => Act(new JObject { ["action"] = "pass" }));
        resetButton.Component.OnClick(() => RussianLocalGridHandler.Instance.OverwriteLocalState());
        sortBySuitButton.Component.OnClick(() => PlayableCardsController.Instance!.Sort(bySuit: true));
        sortByRankButton.Component.OnClick(() => PlayableCardsController.Instance!.Sort(bySuit: false));
        base.WhenCreated();
    }

    protected override void WhenEnabled()
    {
        Listen(MeldDetector.OnUpdateMelds, UpdateButtons);
        Listen(RussianLocalGridHandler.Instance.OnChangeGrid, UpdateButtons);
        base.WhenEnabled();
    }

    protected override void Restore()
    {
        base.Restore();
        OnPlayerTurn();
    }

    static GenericButton Action(string name, string term, Surface surface) =>
        new(name)
        {
            Surface = surface,
            Term = term,
            Type = Theme.ButtonS,
            Width = ActionWidth,
            Height = Theme.Space.TouchTarget,
            Padding = new(12, 0),
        };

    void UpdateButtons()
    {
        var isActive = GameStore.IAmPlaying() && GameStore.InState("in_hand") && !GameStore.IsFakeTurn();
        var isMyTurn = isActive && GameStore.IsMyTurn();
        goDownButton.Object.SetActive(isActive && MeldDetector.CurrentMelds.Count > 0);
        finishTurnButton.Object.SetActive(isMyTurn && HasLaid);
        drawCardButton.Object.SetActive(isMyTurn && MayDraw);
        passButton.Object.SetActive(isMyTurn && !HasLaid && !MayDraw && (bool)GameStore.Read("can_pass", true));
        resetButton.Object.SetActive(isMyTurn && RussianLocalGridHandler.Instance.HasChanges);
        sortBySuitButton.Object.SetActive(isActive);
        sortByRankButton.Object.SetActive(isActive);
        foreach (var button in new[] { goDownButton, drawCardButton, passButton, finishTurnButton })
            button.Component.interactable = isMyTurn && !triggeredAction;
    }

    void GoDown()
    {
        if (SignedIn.Settings is { russian_go_down_popup: true } && MeldDetector.CurrentMelds.Count > 1)
            PopupsScheduler.Show(new BasePopup(GoDownPopUp.Id) { TemplatePath = GoDownPopUp.Path });
        else
            RussianLocalGridHandler.Instance.GoDown(MeldDetector.CurrentMelds);
    }

    void Act(JObject action)
    {
        GameStore.UpdateGameState(action);
        Wait();
    }

    /// <summary>The turn goes on before anything else can be done.</summary>
    void Wait()
    {
        triggeredAction = true;
        UpdateButtons();
    }
}

/// <summary>How many cards are left to draw; once there are none, how often all have passed.</summary>
sealed class RussianDeckCountText : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:stacks", "change:gs:pass_count"];

    public required Label text { get; init; }

    public static SceneObject Build(Vector2 place)
    {
        var label = Theme.Body2_Bold.Label(Theme.BrassLight);
        label.Wraps = false;
        return new Words("DeckCount", label)
        {
            Transform = { AnchoredPosition = place, Size = new(140, 44) },
            Components = { new RussianDeckCountText { text = label } },
        };
    }

    public override void Change()
    {
        var (left, players) = (GameStore.GetStack("stack_deck").Count, GameStore.Exists("num_players") ? GameStore.GetNumPlayers() : 2);
        text.Text =
            left > 0 ? left.ToString(CultureInfo.InvariantCulture)
            : GameStore.Exists("hs.stacks") && GameStore.InState("in_hand")
                ? $"{(int)GameStore.Read("pass_count", 0) / players}/{(int)GameStore.Read("end_pass_count", 0) / players}"
            : "";
    }
}
