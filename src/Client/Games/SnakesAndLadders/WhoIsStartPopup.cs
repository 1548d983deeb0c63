/*
 * Shows up to four players with a die each while the store settles who begins. Restore fills the
 * rows and then calls Change, which also answers the listed store events: it shows the throw while
 * the animation flag is set, and otherwise lets dice roll unless the game is in hand. Rows are
 * kept by screen slot but the store speaks of seats, so ThrowerOf translates between them.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Tower.WhoIsStartPopup>("Prefabs/Popups/Games/SnakesAndLadders/WhoIsStartPopup")]

namespace Quorzel.Tower;

/// <summary>Everybody throws a die, and the highest one begins.</summary>
sealed class WhoIsStartPopup : StateWidget, ITemplate
{
    const float PictureSize = 112,
        DieSize = 132,
        SmallestName = 24;
    /// <summary>
    /// Marks a seat without a throw in one list and a place without a seat in the other.
    /// </summary>
    const int Nowhere = -1;

    /// <summary>
    /// These are the keys that Change reads, so a new key read there needs its event here.
    /// </summary>
    protected override string[] events { get; } = ["change:gs:assigned_seats", "change:gs:seating_dice", "change:gs:animation"];

    /// <summary>By screen seat.</summary>
    public required Thrower[] players { get; init; }

    public required ParticleEmitter particleDiceWon { get; init; }

    internal sealed record Thrower(SceneObject Object, PlayerPicture Picture, PlayerName Name, Dice Die, Label Turn);

    public static SceneObject Build()
    {
        Thrower[] players = [.. Enumerable.Range(0, 4).Select(_ => BuildThrower())];
        var stars = PowerUpEffects.Stars(Theme.BrassLight, reach: 150);
        var panel = TablePopup.Panel("WhoIsStartPopup");
        panel.Components.Add(new WhoIsStartPopup { players = players, particleDiceWon = stars });
        panel.Children.Add(TablePopup.Title("snakes_and_ladders.who_starts"));
        foreach (var player in players)
            panel.Children.Add(player.Object);
        // The stars ignore the panel's layout, which leaves ShowThrow free to move them onto the
        // winner's die.
        panel.Children.Add(
            new SceneObject("Stars")
            {
                Components =
                {
                    stars,
                    new LayoutElement { IgnoresLayout = true },
                },
            }
        );
        return panel;
    }

    public override void Change()
    {
        // The first list is indexed by place and holds seats; the second is indexed by seat and
        // holds the eyes thrown.
        var (order, thrown) = (Read("assigned_seats"), Read("seating_dice"));
        if ((bool)GameStore.Read("animation", false))
            ShowThrow(order, thrown);
        else if (!GameStore.InState("in_hand"))
            Roll(order);
    }

    protected override void Restore()
    {
        for (var slot = 0; slot < players.Length; slot++)
        {
            var (seat, row) = (GameStore.MapIndexToRealIndex(slot), players[slot]);
            // A slot without a seat gives a negative number and its row is hidden.
            row.Object.SetActive(seat >= 0);
            row.Turn.Text = "";
            // Without readable player data the row keeps its picture and name as they were.
            if (GameStore.GetPlayer(seat) is not JObject entry || Json.Read<User>(entry) is not { } player)
                continue;
            row.Picture.Component.SetUser(player);
            row.Name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        }
        // Draws the present state at once, without waiting for the next event.
        Change();
    }

    /// <summary>
    /// A missing key gives an empty array, so the loops over it do nothing.
    /// </summary>
    static int[] Read(string key) => [.. (GameStore.Read(key) as JArray ?? []).Select(value => (int)value)];

    static Thrower BuildThrower()
    {
        var (picture, name, die, turn) = (
            new PlayerPicture(PictureSize),
            new PlayerName(Theme.Body2_Bold) { Component = { smallestSize = SmallestName } },
            Dice.Build("Die", DieSize),
            Theme.Display3.Label(Theme.BrassLight)
        );
        // The name takes the width that is left over, whatever its own length.
        name.Components.Add(new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 });
        die.Components.Add(new LayoutElement { PreferredWidth = DieSize, PreferredHeight = DieSize });
        var row = new Row("Player", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children =
            {
                picture,
                name,
                die,
                new Words("Turn", turn) { Components = { new LayoutElement { MinWidth = 60 } } },
            },
        };
        return new(row, picture, name, die.Get<Dice>()!, turn);
    }

    Thrower ThrowerOf(int seat) => players[GameStore.MapIndexToUIIndex(seat)];

    /// <summary>Those who have their place keep their die still.</summary>
    void Roll(int[] order)
    {
        Sounds.RollTheDice();
        for (var seat = 0; seat < order.Length; seat++)
        {
            // With an order of [2, -1, -1, -1], the die of seat 2 rests and those of seats 0, 1
            // and 3 roll.
            if (!order.Contains(seat))
                ThrowerOf(seat).Die.Animate();
        }
    }

    void ShowThrow(int[] order, int[] thrown)
    {
        Sounds.ResultTheDice(Dice.Type.Dots);
        for (var seat = 0; seat < thrown.Length; seat++)
        {
            if (thrown[seat] != Nowhere)
                ThrowerOf(seat).Die.SetDice(thrown[seat], Dice.Type.Dots);
        }
        for (var place = 0; place < order.Length; place++)
        {
            // An order of [2, 0, -1, -1] writes 1 beside seat 2 and 2 beside seat 0.
            if (order[place] != Nowhere)
                ThrowerOf(order[place]).Turn.Text = (place + 1).ToString(CultureInfo.InvariantCulture);
        }
        // The stars wait until all places are taken; the test for an empty order also protects
        // order[0] below.
        if (order.Length == 0 || order.Any(seat => seat == Nowhere))
            return;
        particleDiceWon.Transform.Position = ThrowerOf(order[0]).Die.Transform.Position;
        particleDiceWon.Play();
    }
}
