/*
 * Lets the player pick which of the possible melds in the hand to lay down, and sends that choice
 * as a go_down action. WhenCreated reads the melds once into groups and makes one slot for each;
 * chosenMelds holds indices that serve for both, so groups and the children of slots must keep the
 * same order. A press on a slot goes through ToggleGroup to ShowChoice, which updates the fading,
 * the sum and the button. GoDown passes the chosen melds to LayDown, which is static so that
 * HandSumUI can use it without opening the popup.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Generic;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.GoDownPopUp>("Prefabs/Popups/Games/GoDownPopUp")]

namespace Quorzel;

/// <summary>Shows the melds in the player's hand, any of which may be left out, and lays the others down.</summary>
public sealed class GoDownPopUp : StateWidget, ITemplate
{
    public const string Id = "go_down_popup",
        Path = "Prefabs/Popups/Games/GoDownPopUp";

    const float MiniWidth = 100,
        WholeWidth = 120,
        RowWidth = 796;

    /// <summary>Where the table lies wide there is little height, but room for four melds side by side.</summary>
    const float BroadWidth = 1560;

    /// <summary>So many melds fit below each other in any window.</summary>
    const int MostInColumn = 4,
        MostInLowColumn = 3;

    readonly List<int> chosenMelds = [];
    List<List<JToken>> groups = [];
    GenericButton goDownButton = null!;
    SceneObject slots = null!;
    LocalizedText sumText = null!;

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    /// <summary>The melds that are laid down, by their place in the hand, in the order in which they were chosen.</summary>
    public IReadOnlyList<int> chosen => chosenMelds;

    static Game Game => GameStore.gameModule!;

    static string Key => Game.CardKey;

    public static SceneObject Build()
    {
        var popup = new GoDownPopUp { sumText = new Words("Sum", Theme.Title1, Theme.Ivory, wraps: true).Component };
        popup.slots = new SceneObject("Melds");
        popup.goDownButton = new GenericButton("GoDown")
        {
            Surface = Theme.Buttons.Green,
            Term = "in_game.hand.go_down",
            Icon = "lay-down",
            Clicked = { popup.GoDown },
        };
        return new PopupPanel("GoDownPopUp", "lay-down")
        {
            Components = { popup },
            Children = { PopupPanel.Header("in_game.hand.popups.go_down"), popup.slots, popup.sumText.Object, popup.goDownButton },
        };
    }

    /// <summary>The turn has gone to another seat.</summary>
    public override void Change()
    {
        if (!GameStore.IsMyTurn())
            PopupsScheduler.Dismiss(Id);
    }

    public void ToggleGroup(int meld)
    {
        // Remove returns false if the meld was not chosen, and only then is it added, at the end.
        // From [0, 1, 2], pressing meld 0 twice leaves [1, 2, 0].
        if (!chosenMelds.Remove(meld))
            chosenMelds.Add(meld);
        ShowChoice();
    }

    public void GoDown()
    {
        // After a refusal the popup stays open, so that the choice can be changed.
        if (LayDown(chosenMelds.ConvertAll(meld => groups[meld])))
            PopupsScheduler.Dismiss(Id);
    }

    /// <summary>Says why, if that is not possible.</summary>
    public static bool LayDown(List<List<JToken>> melds)
    {
        // When the game itself answers true, neither the checks nor the action below run.
        if (Game.LayDown(melds))
            return true;
        var cards = GameStore.Flatten(melds);
        if (WhyNot(melds, cards) is { } reason)
        {
            Remark.Say("ingame_error", "in_game.errors." + reason);
            return false;
        }
        Analytics.Log($"Going Down in {Key} : {string.Join(',', cards.Select(static card => card[Key].ToText()))}");
        // The melds go out as an array of arrays that hold only each card's value under Key, not
        // the whole card tokens.
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "go_down",
                ["groups"] = new JArray(melds.Select(static meld => new JArray(meld.Select(static card => card[Key])))),
            }
        );
        return true;
    }

    protected override void WhenCreated()
    {
        groups = Game.GetPossibleGroups();
        var isWide = TableLayout.Current.IsWide;
        // Four melds still make a column in a narrow layout, but a grid in a wide one, where the
        // limit is three.
        var isFull = groups.Count > (isWide ? MostInLowColumn : MostInColumn);
        slots.Components.Add(
            isFull
                ? new FlexibleGridLayoutGroup { Spacing = new(Theme.Space.BetweenTargets), Alignment = Alignment.UpperCenter }
                : new VerticalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.UpperCenter }
        );
        if (isFull && isWide)
            Transform.Size = new(BroadWidth, 0);
        for (var meld = 0; meld < groups.Count; meld++)
        {
            // A for loop has one variable for all its rounds. Without this copy every slot would
            // toggle groups.Count, which is past the last meld.
            var place = meld;
            // Every meld starts out chosen, so the player only has to press those that should stay
            // in the hand.
            chosenMelds.Add(meld);
            slots.Children.Add(Slot(groups[meld], () => ToggleGroup(place)));
        }
        ShowChoice();
    }

    static SceneObject Slot(List<JToken> meld, Action toggle)
    {
        var design = CardDesign.Current;
        // Whole cards tell what they are where they overlap.
        var isMini = SignedIn.Settings is { hand_changes_meld_popup_use_mini: true };
        // Whole cards overlap by at least 40, and by more where the row would get wider than
        // RowWidth. Five cards could lie 49 apart, so -40 wins; ten need (796 - 1200) / 9, about
        // -44.9, which fills 796 exactly. A single card divides by zero in floating point, which
        // gives positive infinity, so -40 stands there too.
        var (width, between) = isMini
            ? (MiniWidth, 8)
            : (WholeWidth, MathF.Min(-40, (RowWidth - WholeWidth * meld.Count) / (meld.Count - 1)));
        var size = design.Size * width / design.Size.X;
        var slot = new GenericButton("Meld")
        {
            Surface = Theme.ChosenRow,
            Padding = new(20, 16),
            Height = size.Y + 32,
            Clicked = { toggle },
        };
        // As they lie in the hand, however one reads.
        var cards = new SceneObject("Cards") { Components = { new HorizontalGroup { Spacing = between } } };
        slot.Children.Add(cards);
        foreach (var value in meld.Select(static card => (int)card["val"]!))
        {
            cards.Children.Add(
                new SceneObject("Card")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Sprite = Resources.Load<Sprite>(isMini ? design.MiniFace(value) : design.Face(value)),
                            Radius = 8,
                            Shadow = isMini ? null : Theme.Rest,
                            KeepsProportions = true,
                            TakesRays = false,
                        },
                        new LayoutElement { PreferredWidth = size.X, PreferredHeight = size.Y },
                    },
                }
            );
        }
        return slot;
    }

    void ShowChoice()
    {
        for (var meld = 0; meld < groups.Count; meld++)
        {
            var isChosen = chosenMelds.Contains(meld);
            slots.Children[meld].Get<TransparencyGroup>()!.Alpha = isChosen ? 1 : Theme.States.DisabledAlpha;
        }
        // The sum shown is that of the chosen melds, but whether the line is shown depends on all
        // groups. Leaving melds out therefore lowers the number without making the line vanish.
        var melds = chosenMelds.ConvertAll(meld => groups[meld]);
        var needsSum = Game.AsksForSum;
        sumText.Term = needsSum ? "in_game.hand.popups.go_down.groups_sum_need" : "in_game.hand.popups.go_down.groups_sum";
        sumText.SetParameter("SUM", Game.GetGroupsSum(melds).ToString(CultureInfo.InvariantCulture));
        sumText.SetParameter("NEED", Game.SumNeeded().ToString(CultureInfo.InvariantCulture));
        // Some games ask for no sum.
        sumText.Object.SetActive(needsSum || Game.GetGroupsSum(groups) > 0);
        goDownButton.Interactable = Game.CanGoDown(melds);
    }

    /// <summary>The last part of the error's term, or null.</summary>
    static string? WhyNot(List<List<JToken>> melds, List<JToken> cards)
    {
        // The game's own reason comes first, and the turn is checked last, so a player who is
        // early still hears what is wrong with the melds.
        if (Game.WhyNotGoDown(melds, cards) is { } reason)
            return reason;
        // A card must remain in the hand: with 14 cards there, melds of 14 are refused and melds
        // of 13 pass.
        if (cards.Count >= GameStore.GetMyStack().Count)
            return "keep_to_burn";
        return GameStore.IsMyTurn() ? null : "not_your_turn";
    }
}
