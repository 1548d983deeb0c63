/*
 * Offers the power-ups of a loot box as cards to tap. Build makes a fixed set of cards once, and
 * Change fills and shows as many as the state offers, so no card is made or destroyed later. A tap
 * goes to Claim, which notes where the card was, sends the choice and hides the popup.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.Tower.PowerUpsPopup>("Prefabs/Popups/Games/SnakesAndLadders/PowerUpsPopup")]

namespace Quorzel.Tower;

/// <summary>Lets the player take one of the power-ups in a box.</summary>
sealed class PowerUpsPopup : StateWidget, ITemplate
{
    /// <summary>
    /// The number of cards made ahead; an offer longer than this shows only its first three.
    /// </summary>
    const int Most = 3;
    const float Small = 0.82f;

    protected override string[] events { get; } = ["change:gs:powerups_in_lootbox"];

    public required PowerUpItem[] items { get; init; }

    public static SceneObject Build()
    {
        // Made into an array at once, so the popup and the row below hold the same cards.
        PowerUpItem[] items = [.. Enumerable.Range(0, Most).Select(index => PowerUpItem.Build($"Offer{index}").Get<PowerUpItem>()!)];
        var popup = new PowerUpsPopup { items = items };
        var row = new Row("Offers", Theme.Space.BetweenBlocks, Alignment.MiddleCenter);
        for (var index = 0; index < Most; index++)
        {
            // Copies for the click handler. A for loop has one variable for all rounds, so a
            // handler using index itself would send 3 whichever card was tapped.
            var (number, item) = (index, items[index]);
            item.Transform.LocalScale = new(Small);
            item.Object.Components.Add(new Button { Clicked = { () => popup.Claim(number) } });
            // The card keeps its full size and is only scaled, so a place of the scaled size, 376
            // × 0.82 = 308.32 wide, holds its room in the row.
            var room = new SceneObject($"Place{index}")
            {
                Transform = { Size = new(PowerUpItem.Width * Small, PowerUpItem.Height * Small) },
                Components =
                {
                    new LayoutElement { PreferredWidth = PowerUpItem.Width * Small, PreferredHeight = PowerUpItem.Height * Small },
                },
                Children = { item.Object },
            };
            row.Children.Add(room);
        }
        return new Column("PowerUpsPopup", Theme.Space.BetweenBlocks)
        {
            Transform = { AnchoredPosition = TableLayout.Current.Cloth.Middle, Size = new(1040, 0) },
            Padding = new(Theme.Space.BetweenTargets, Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Popup,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    Shadow = Theme.Lifted,
                },
                new ContentFitter { Height = Fit.Preferred },
                popup,
            },
            Children = { TablePopup.Title("snakes_and_ladders.power_up.choose"), row },
        };
    }

    public override void Change()
    {
        var offer = PowerUp.GetLootBoxPowerUps();
        for (var index = 0; index < items.Length; index++)
        {
            // Hides the place around the card, not just the card, so that no empty place is left
            // in the row. An offer of two shows places 0 and 1.
            items[index].Object.Parent!.SetActive(index < offer.Count);
            if (index < offer.Count)
                items[index].Initialize(offer[index]);
        }
    }

    protected override void WhenEnabled()
    {
        SoundManager.PlaySound("UI/pop_up");
        base.WhenEnabled();
    }

    void Claim(int index)
    {
        // Noted before the choice is sent, so that the position is already there when the state
        // changes in answer.
        GameController.Instance.MySlots.ClaimedAt = items[index].Transform.Position;
        GameStore.UpdateGameState(new JObject { ["action"] = "claim_lootbox", ["index"] = index });
        // Closes without waiting for the state to change, which also prevents a second tap.
        Object.SetActive(false);
    }
}
