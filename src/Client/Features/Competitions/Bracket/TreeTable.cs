using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>One table of a bracket, with up to six seats around it.</summary>
sealed class TreeTable : Component
{
    public const float Width = 300,
        Height = 200;
    const float SmallSeat = .7f,
        PanelMargin = 44;

    static readonly Vector2[] seats4Locations = [new(0, -88), new(146, 4), new(0, 96), new(-146, 4)];
    static readonly Vector2[] seats6Locations = [new(0, -92), new(138, -52), new(138, 56), new(0, 96), new(-138, 56), new(-138, -52)];

    static readonly Func<Sprite?> emptyTable = () => Load("waiting"),
        greenTable = () => Load("active"),
        finishedTable = () => Load("finished");

    public required Image background { get; init; }
    public required RoundedImage panel { get; init; }
    public required SceneObject places { get; init; }

    public IReadOnlyList<TreeSeat> Seats => seats;

    readonly List<TreeSeat> seats = [];

    /// <summary>What a press on the cloth does.</summary>
    public Action? Pressed { get; set; }

    public static SceneObject Build(string name)
    {
        var background = new Image { KeepsProportions = true };
        var panel = new RoundedImage
        {
            Color = Theme.Reef,
            Radius = Theme.Radius.Panel,
            OutlineColor = Theme.Brass,
            OutlineWidth = 4,
            TakesRays = false,
        };
        var places = new SceneObject("Seats");
        var table = new TreeTable
        {
            background = background,
            panel = panel,
            places = places,
        };
        return new(name)
        {
            Transform = { Size = new(Width, Height) },
            // Right stays right, as at the table itself.
            Components = { table, new Upright() },
            Children =
            {
                new SceneObject("Own")
                {
                    ActiveSelf = false,
                    Transform = { Size = new(Width + 3 * PanelMargin, Height + 3 * PanelMargin), AnchoredPosition = new(0, -16) },
                    Components = { panel },
                },
                new SceneObject("Table")
                {
                    Transform = { Size = new(Width, Height) },
                    Components =
                    {
                        background,
                        new Button { Tints = Tints.None, Clicked = { () => table.Pressed?.Invoke() } },
                    },
                },
                places,
            },
        };
    }

    public void Render(Competition competition, CompetitionGame game, bool isPopup)
    {
        var places = game.competition_game_seats ?? [];
        RearrangeSeats(places.Count);
        background.Sprite = LookOf(competition, game)();
        var isFinal = game.round == competition.num_rounds - 1;
        // Once the whole is decided, its winners are marked at each table where they sat.
        var winners = (competition.result ?? game.result)?.Select(id => (long)id).ToHashSet() ?? [];
        var isMine = false;
        for (var i = 0; i < places.Count && i < seats.Count; i++)
        {
            var seat = places.Find(place => place.index == i) ?? places[i];
            seats[i]
                .Show(
                    seat.competition_user,
                    isPopup ? [] : winners,
                    isDecided: !isPopup && game.state == "finished" && winners.Count > 0,
                    isFinal
                );
            isMine |= SignedIn.Is(seat.competition_user?.user);
        }
        panel.Object.SetActive(!isPopup && isMine && game.state != "finished");
    }

    /// <summary>Two face each other.</summary>
    void RearrangeSeats(int count)
    {
        if (count == seats.Count || count is not (2 or 4 or 6))
            return;
        while (seats.Count < count)
        {
            var seat = TreeSeat.Build(seats.Count);
            places.Children.Add(seat);
            seats.Add(seat.Get<TreeSeat>()!);
        }
        while (seats.Count > count)
        {
            seats[^1].Object.Destroy();
            seats.RemoveAt(seats.Count - 1);
        }
        for (var i = 0; i < count; i++)
        {
            seats[i].Transform.AnchoredPosition = count switch
            {
                2 => seats4Locations[2 * i],
                4 => seats4Locations[i],
                _ => seats6Locations[i],
            };
            seats[i].Transform.LocalScale = new(count == 6 ? SmallSeat : 1);
        }
    }

    static Func<Sprite?> LookOf(Competition competition, CompetitionGame game)
    {
        if (game.state == "finished")
            return finishedTable;
        var isOpen =
            game.state != "not_created" || game.round == competition.round - 1 || (game.round == 0 && competition.state == "organizing");
        return isOpen ? greenTable : emptyTable;
    }

    static Sprite? Load(string look) => Resources.Load<Sprite>("Competitions/table-" + look);
}
