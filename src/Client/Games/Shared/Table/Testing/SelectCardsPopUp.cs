using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.SelectCardsPopUp>("SelectCardsPopUp")]

namespace Quorzel;

/// <summary>For testers: moves cards between the stacks of the table. A card that is pressed comes to the stack that is shown, or leaves it.</summary>
sealed class SelectCardsPopUp : Component, ITemplate
{
    /// <summary>By name, in the order of the state.</summary>
    readonly Dictionary<string, List<int>> stacks = [];
    readonly Dictionary<int, SelectCardTile> tiles = [];

    public required DropDown stacksOptions { get; init; }
    public required SceneObject cardsGrid { get; init; }
    public required Label cardsCnt { get; init; }

    string? Shown => stacks.Keys.ElementAtOrDefault(stacksOptions.Value);

    public static SceneObject Build()
    {
        var (names, cards, count) = (new DropDownField("Stacks"), new CardGrid(), Theme.Body2.Label(Theme.Mist));
        names.Component.List!.Components.Add(new BringForward());
        var editor = new SelectCardsPopUp
        {
            stacksOptions = names.Component,
            cardsGrid = cards.Cards,
            cardsCnt = count,
        };
        return new PopupPanel("SelectCardsPopUp", "log")
        {
            Components = { editor },
            Children =
            {
                PopupPanel.Header("testing.stacks"),
                names,
                new Words("Count", count),
                cards,
                new GenericButton("Update")
                {
                    Surface = Theme.Buttons.Green,
                    Term = "testing.lay",
                    Clicked = { editor.UpdateCards },
                },
            },
        };
    }

    public void UpdateCards()
    {
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "reset_cards",
                ["source"] = GameStore.Source,
                ["stacks"] = new JObject(stacks.Select(stack => new JProperty(stack.Key, new JArray(stack.Value)))),
            }
        );
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
        PopupsScheduler.Dismiss();
    }

    protected override void WhenStarted()
    {
        Analytics.Log($"id:{GameStore.GameID}");
        foreach (var stack in (GameStore.Read("hs.stacks") as JObject ?? []).Properties())
            stacks[stack.Name] =
            [
                .. (stack.Value["contains"] as JArray ?? []).Select(card => (int)(card is JObject ? card["val"]! : card)),
            ];
        // Closed cards have no face to press.
        foreach (var value in stacks.Values.SelectMany(stack => stack).Where(value => value >= 0).Distinct().Order())
        {
            var tile = tiles[value] = new SelectCardTile(value);
            tile.Clicked.Add(() => ToggleCard(value));
            cardsGrid.Children.Add(tile);
        }
        stacksOptions.Options = [.. stacks.Keys];
        stacksOptions.ValueChanged.Add(_ => CheckStackCards());
        CheckStackCards();
    }

    void CheckStackCards()
    {
        cardsCnt.Text = (Shown is { } shown ? stacks[shown].Count : 0).ToString(CultureInfo.InvariantCulture);
        foreach (var (value, tile) in tiles)
        {
            var holder = stacks.FirstOrDefault(stack => stack.Value.Contains(value)).Key;
            tile.IsChosen = holder is not null && holder == Shown;
            tile.StackName = tile.IsChosen ? null : holder;
        }
    }

    void ToggleCard(int value)
    {
        if (Shown is not { } shown)
            return;
        var wasHere = stacks[shown].Contains(value);
        foreach (var stack in stacks.Values)
            stack.Remove(value);
        if (!wasHere)
            stacks[shown].Add(value);
        CheckStackCards();
    }
}
