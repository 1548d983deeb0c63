using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A player with the cards that were left, and what they were worth.</summary>
sealed class SevenOfDiamondsRoundScoreTile : Row
{
    const int MostCards = 13;
    const float PictureSize = 84,
        PointsWidth = 80,
        CardsWidth = 560,
        WidestCard = 56,
        Gap = 4;

    readonly Image[] cards = [.. Enumerable.Range(0, MostCards).Select(_ => new Image { KeepsProportions = true, TakesRays = false })];
    readonly Label points = Theme.Title3.Label(Theme.Coral);
    readonly PlayerPicture avatar = new(PictureSize);
    readonly PlayerName login = new(Theme.Body2_Bold, alignment: Alignment.MiddleLeft);

    public SevenOfDiamondsRoundScoreTile(string name)
        : base(name, Theme.Space.Inside)
    {
        var row = new Row("Cards", Gap);
        foreach (var card in cards)
            row.Children.Add(new SceneObject("Card") { Components = { card, new LayoutElement() } });
        points.Wraps = false;
        Children.Add(avatar);
        Children.Add(
            new SceneObject("Player")
            {
                Components =
                {
                    new VerticalGroup
                    {
                        Alignment = Alignment.MiddleLeft,
                        Spacing = 8,
                        ExpandsWidth = true,
                    },
                    new LayoutElement
                    {
                        PreferredWidth = CardsWidth,
                        FlexibleWidth = 1,
                        LayoutPriority = 2,
                    },
                },
                Children = { login, row },
            }
        );
        Children.Add(new Words("Points", points) { Components = { new LayoutElement { MinWidth = PointsWidth } } });
    }

    /// <param name="points">None for a winner, whose cards count nothing.</param>
    public void Setup(int index, JToken stack, int? points)
    {
        var player = GameStore.GetPlayer(index);
        avatar.Component.SetUser(Json.Read<MinUser>(player) ?? new());
        login.Component.SetUser(Json.Read<MinUser>(player) ?? new(), ItemsHelpers.DARK_BACKGROUND);
        this.points.Text = points?.ToString(CultureInfo.InvariantCulture) ?? "";
        int[] left = [.. stack.Select(card => (int)card).Order()];
        var width = Math.Min(WidestCard, CardsWidth / Math.Max(1, left.Length) - Gap);
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].Object.SetActive(i < left.Length);
            if (i >= left.Length)
                continue;
            cards[i].Sprite = CardsController.ins?.GetMiniCardSprite(left[i]);
            var room = cards[i].Object.Get<LayoutElement>()!;
            (room.PreferredWidth, room.PreferredHeight) = (width, width * 105 / 62);
        }
    }
}
