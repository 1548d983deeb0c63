/*
 * Puts a store button and a repair offer beside the table, both driven by the game's state. Change
 * decides whether the button is shown and lets CheckRepair show or hide the offer, by the uses
 * that the player's chosen cue has left. Closing the offer sets isRepairDismissed; from then on
 * CheckRepair leaves the offer alone, and a red dot on the store button recalls the worn cue.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.CueCorner>("Store/CueCorner")]

namespace Quorzel.Store;

/// <summary>Beside a table at which cues are used: the way to the cues, and the offer to have the worn one repaired.</summary>
sealed class CueCorner : StateWidget, ITemplate
{
    static readonly System.Numerics.Vector2 storePlace = new(926, -350),
        repairPlace = new(0, -484);

    /// <summary>The player has closed the offer.</summary>
    bool isRepairDismissed;

    /// <summary>
    /// These cover what the decisions below read: the cues with their uses and repair costs, each
    /// player's choice, and the state of the game.
    /// </summary>
    protected override string[] events { get; } = ["change:gs:available_cues", "change:gs:chosen_cues", "change:gs:state"];

    public required IconButton StoreIcon { get; init; }
    public required SceneObject RedDot { get; init; }
    public required SceneObject Offer { get; init; }
    public required GenericButton instantRepair { get; init; }

    public static SceneObject Build()
    {
        // Hangs on the button's upper right corner, 12 inwards both ways, and ignores layout so
        // that it stays there.
        var dot = new SceneObject("RedDot")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                AnchoredPosition = new(-12),
                Size = new(32),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        var store = new IconButton("CueStore", "bag") { Transform = { AnchoredPosition = storePlace }, Children = { dot } };
        var (repair, close) = (
            new GenericButton("InstantRepair")
            {
                Surface = Theme.Buttons.Yellow,
                Type = Theme.ButtonM,
                Icon = "coin",
                Height = Theme.ButtonHeight.Small,
            },
            new IconButton("CloseRepair", "close") { Height = Theme.ButtonHeight.Small, Width = Theme.ButtonHeight.Small }
        );
        // Hidden until CheckRepair finds a worn cue. The fitter sizes the row to its buttons, as
        // the text with the price varies in width.
        var offer = new Row("RepairOffer", 8, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform = { AnchoredPosition = repairPlace },
            Components =
            {
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { repair, close },
        };
        var corner = new CueCorner
        {
            StoreIcon = store,
            RedDot = dot,
            Offer = offer,
            instantRepair = repair,
        };
        // The clicks are wired last: the handlers are methods of the component, and the component
        // needs the finished objects for its required members.
        store.Clicked.Add(corner.OpenStore);
        repair.Clicked.Add(corner.Repair);
        close.Clicked.Add(corner.ClosedRepairPopUp);
        var all = new SceneObject("Cues") { Components = { corner }, Children = { store, offer } };
        all.Transform.Fill();
        return all;
    }

    /// <summary>Cues are chosen once the game has begun.</summary>
    static bool HasStore =>
        SignedIn.Settings is { pool_game_store: true }
        && !GameStore.recording
        && GameStore.IAmPlaying()
        && !GameStore.InState("new_game")
        && !GameStore.IsFinished();

    public override void Change()
    {
        StoreIcon.Object.SetActive(HasStore);
        CheckRepair();
    }

    /// <summary>A worn cue strikes like the one that everybody has.</summary>
    void CheckRepair()
    {
        // Nothing in this class takes the flag back, so a closed offer stays away for as long as
        // this component lives.
        if (isRepairDismissed)
            return;
        // Without a cue the text says 0, but then IsWorn is false and the offer stays hidden.
        instantRepair.Component.SetText(I18n.T("games.pool.repair", "tokens", (Read("repair_cost") ?? 0).Grouped()));
        Offer.SetActive(IsWorn);
    }

    protected override void WhenStarted()
    {
        // The repair wants to know which piece it is.
        if (SignedIn.Settings is { pool_game_store: true } && !GameStore.recording)
            StoreActions.GetMyItems(null);
    }

    /// <summary>
    /// 0 when the state holds no choice. For a player with index 1 and cue 7, Read("repair_cost")
    /// looks at available_cues.1.7.repair_cost.
    /// </summary>
    static int MyCue => (int)GameStore.Read($"chosen_cues.{GameStore.GetMyIndex()}", 0);

    /// <summary>
    /// A missing number is null, and null == 0 is false, so a cue is worn only if its uses are
    /// known and spent.
    /// </summary>
    static bool IsWorn => GameStore.IAmPlaying() && Read("remaining_uses") == 0;

    /// <summary>None without a cue.</summary>
    static int? Read(string what) => (int?)GameStore.Read($"available_cues.{GameStore.GetMyIndex()}.{MyCue}.{what}");

    void OpenStore()
    {
        // Opening the store answers the reminder; only ClosedRepairPopUp can light the dot again.
        RedDot.SetActive(false);
        PopupsScheduler.Show(
            new BasePopup("pool_store")
            {
                TemplatePath = PoolStoreUI.Path,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );
    }

    /// <summary>That it is as good as new comes with the table's state.</summary>
    void Repair()
    {
        // The game's state knows the kind of cue, but RepairItem takes the id of the player's own
        // piece, so it is looked up first. Without a match the click does nothing.
        if (StoreActions.FindMyItem(MyCue) is { } cue)
            StoreActions.RepairItem(cue.id, null);
    }

    void ClosedRepairPopUp()
    {
        isRepairDismissed = true;
        Offer.SetActive(false);
        // The dot takes over from the offer, and only if the cue is still worn at this moment.
        RedDot.SetActive(IsWorn);
    }
}
