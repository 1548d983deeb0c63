using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.MinesweeperTable>("Scenes/Games/Minesweeper")]

namespace Quorzel;

/// <summary>Counts the flags, and remembers what a tap does.</summary>
public sealed class MineSweeperUIController : SolitaireUIController
{
    bool isMeDone,
        isOtherDone;

    public required Cells cells { get; init; }

    public required QuorzelGenericSegmentedButton toggleClickMode { get; init; }

    public required Label flagsNumbers { get; init; }

    /// <summary>What nobody needs who watches.</summary>
    public required SceneObject playerArea { get; init; }

    public override void Change()
    {
        base.Change();
        playerArea.SetActive(GameStore.IAmPlaying());
        TellWhoIsDone();
        flagsNumbers.Text = cells.RemainingFlags().ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        cells.FlagsChanged = left => flagsNumbers.Text = left.ToString(System.Globalization.CultureInfo.InvariantCulture);
        toggleClickMode.OnValueChange(mode =>
        {
            MinesweeperHelper.PlaySound("ButtonSegmented");
            StorageHelper.ES3_Save(StorageHelper.MinesweeperToggleMode, mode);
            cells.ToggleFlagMode(mode == 1);
        });
        // A game begins by opening cells, and goes on so when its table is laid out anew.
        if (!GameStore.InState(["in_hand", "paused"]))
            StorageHelper.ES3_Save(StorageHelper.MinesweeperToggleMode, 0);
        toggleClickMode.currentIndex = StorageHelper.ES3_Load(StorageHelper.MinesweeperToggleMode, 0);
        cells.ToggleFlagMode(toggleClickMode.currentIndex == 1);
    }

    /// <summary>The field itself says when to begin.</summary>
    protected override void Begin() { }

    void TellWhoIsDone()
    {
        if (!GameStore.Exists("num_players") || !GameStore.IsTwoSeatedGame())
            return;
        var (me, other) = (GamesHelper.AmIFinished(), GamesHelper.IsPlayerFinished(GameStore.MapIndexToRealIndex(2)));
        if (GameStore.InState("in_hand") && ((me && !isMeDone) || (other && !isOtherDone)))
            MinesweeperHelper.PlaySound(me && !isMeDone ? "SolvedPlayer" : "SolvedOpponent");
        (isMeDone, isOtherDone) = (me, other);
    }
}

abstract class MinesweeperTable : ITemplate
{
    const float Middle = 6,
        Rail = 20,
        Switch = -850,
        BelowSwitch = -944,
        ScrollRises = 60;

    public static SceneObject Build()
    {
        var flags = Theme.Title1.Label(Theme.BrassLight);
        var mode = new Segments("Mode") { Terms = ["games.minesweeper.open", "games.minesweeper.flag"] };
        var controller = new MineSweeperUIController
        {
            cells = new Cells { Scroll = new() },
            toggleClickMode = mode.Component,
            flagsNumbers = flags,
            playerArea = new("PlayerArea"),
        };
        var after = TableLayout.AfterReading;
        mode.Transform.AnchoredPosition = new(-176 * after, Switch);
        mode.Transform.Size = new(648, 104);
        var field = new SceneObject("Field")
        {
            Transform = { AnchoredPosition = new(0, Middle), Size = new(Cells.Width + 2 * Rail, Cells.Height + 2 * Rail) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = 28,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 5,
                    TakesRays = false,
                },
                new SoundSource(),
                new MinesweeperMusic(),
            },
        };
        var scroll = new GenericButton("Scroll")
        {
            Surface = Theme.Buttons.SolidGrey,
            Type = Theme.Body2_Bold,
            Icon = "arrow-down",
            Height = 80,
            Clicked = { controller.cells.Scroll.TurnOver },
            Object = { ActiveSelf = false },
        };
        (scroll.Transform.AnchoredPosition, scroll.Transform.Size) = (new(0, Middle - Cells.Height / 2 + ScrollRises), new(360, 80));
        field.Components.Add(new FieldScrollButton { Scroll = controller.cells.Scroll, Button = scroll });
        var left = new Row("FlagsLeft", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = new(336 * after, Switch), Size = new(328, 104) },
            Components = { Theme.Panel.Image(Theme.Radius.Button) },
            Children = { new Artwork("Minesweeper/flag", 80), new Words("Number", flags) },
        };
        controller.playerArea.Children.Add(mode);
        controller.playerArea.Children.Add(left);
        // No cell lies under it: the clock runs.
        var hint = PlayCardHint.Build("games.minesweeper.hint", "MinesweeperHint", static () => FinishGameButton.IsRacing);
        hint.Transform.AnchoredPosition = new(0, BelowSwitch);
        var seats = TableLayout.Current.Seats;
        Vector2 Below(int seat) => seats[seat].Middle + new Vector2(after * 190, -52);
        return SeatedTable.Build(
            "Minesweeper",
            CardTable.World("Cards"),
            controller,
            RaceStrip.Build(controller),
            field,
            Cells.Build(controller.cells, new(0, Middle)),
            scroll,
            controller.playerArea,
            MinesweeperHearts.Build(0, Below(0)),
            MinesweeperHearts.Build(2, Below(2)),
            hint
        );
    }
}
