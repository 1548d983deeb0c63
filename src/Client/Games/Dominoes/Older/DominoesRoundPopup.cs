using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Dominoes;
using Quorzel.Interface;
using Quorzel.Models;
using Tile = Quorzel.Rules.Dominoes.Tile;

[assembly: Template<DominoesRoundPopup>("Prefabs/Popups/Games/Dominoes/DominoesRoundPopup")]

namespace Quorzel.Games.Dominoes;

/// <summary>What the last round has brought, and which tiles were left.</summary>
sealed class DominoesRoundPopup : Component, ITemplate
{
    const int Players = 4;

    public required PlayerRow[] rows { get; init; }
    public required Label winnerText { get; init; }

    /// <summary>Holds whoever has won, and the others.</summary>
    public required SceneObject winners { get; init; }
    public required SceneObject losers { get; init; }

    public static SceneObject Build()
    {
        var points = Theme.Headline1.Label(Theme.Mint);
        var (winners, losers) = (PopupPanel.Field("Winners", new Words("Points", points)), PopupPanel.Field("Losers"));
        var popup = new DominoesRoundPopup
        {
            rows = [.. Enumerable.Range(0, Players).Select(seat => new PlayerRow($"Seat{seat}"))],
            winnerText = points,
            winners = winners,
            losers = losers,
        };
        return new PopupPanel("DominoesRoundPopup", "trophy")
        {
            Components = { popup },
            Children = { PopupPanel.Header("dominoes.round_result"), winners, losers },
        };
    }

    protected override void WhenEnabled()
    {
        if (GameStore.Read("track_scores") is not JArray { Count: > 0 } rounds || GameStore.Read("between_hand_stacks") is not JObject left)
            return;
        var (points, winner) = (rounds[^1]![0]!, (int)rounds[^1]![1]!);
        winnerText.Text = "+" + points[winner].ToText();
        // Of partners, the one who has decided the round stands first.
        foreach (
            var (seat, hand) in Enumerable
                .Range(0, GameStore.GetNumPlayers())
                .Select(seat => (seat, FacesOf(left[$"p_{seat}"])))
                .OrderBy(entry => entry.Item2.Sum(face => face.Pips))
                .ThenBy(entry => entry.Item2.Length)
        )
        {
            var hasWon = (DominoesHelper.IsPartnerMode() ? seat % 2 : seat) == winner;
            rows[seat].Setup(seat, hand, hasWon);
            (hasWon ? winners : losers).Children.Add(rows[seat]);
        }
    }

    static Tile[] FacesOf(JToken? hand) => [.. (hand as JArray ?? []).Select(tile => DominoesHelper.FaceOf((int)tile[1]!)).OfType<Tile>()];

    /// <summary>A player with what he still held.</summary>
    internal sealed class PlayerRow : Row
    {
        const int MostTiles = 14;
        const float PictureSize = 84,
            NameWidth = 230,
            TileWidth = 30,
            PointsWidth = 70;

        readonly Image[] tiles = [.. Enumerable.Range(0, MostTiles).Select(_ => new Image { KeepsProportions = true, TakesRays = false })];
        readonly Label points = Theme.Title3.Label(Theme.Coral);
        readonly SceneObject noStones = new Words("NoStones", Theme.Body2, Theme.Mint, wraps: true) { Term = "dominoes.out" };
        readonly PlayerPicture avatar = new(PictureSize);
        readonly PlayerName login = new(Theme.Body2_Bold, alignment: Alignment.MiddleLeft)
        {
            Component = { smallestSize = Theme.Caption2.Size },
            Transform = { Size = new(NameWidth, 48) },
        };

        public PlayerRow(string name)
            : base(name, Theme.Space.BetweenTargets)
        {
            login.Components.Add(
                new LayoutElement
                {
                    PreferredWidth = NameWidth,
                    PreferredHeight = 48,
                    LayoutPriority = 2,
                }
            );
            var stones = new Row("Stones", 4) { Grows = true };
            stones.Children.Add(noStones);
            foreach (var tile in tiles)
                stones.Children.Add(
                    new SceneObject("Stone")
                    {
                        Components =
                        {
                            tile,
                            new LayoutElement { PreferredWidth = TileWidth, PreferredHeight = 2 * TileWidth },
                        },
                    }
                );
            Children.Add(avatar);
            Children.Add(login);
            Children.Add(stones);
            Children.Add(new Words("Pips", points) { Components = { new LayoutElement { MinWidth = PointsWidth } } });
        }

        public void Setup(int seat, Tile[] faces, bool hasWon)
        {
            var player = Json.Read<MinUser>(GameStore.GetPlayer(seat)) ?? new();
            avatar.Component.SetUser(player);
            login.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
            noStones.SetActive(faces.Length == 0);
            points.Text = hasWon ? "" : faces.Sum(face => face.Pips).ToString(CultureInfo.InvariantCulture);
            for (var i = 0; i < tiles.Length; i++)
            {
                tiles[i].Object.SetActive(i < faces.Length);
                if (i < faces.Length)
                    tiles[i].Sprite = Resources.Load<Sprite>($"Dominoes/tile-{faces[i].High}-{faces[i].Low}");
            }
        }
    }
}
