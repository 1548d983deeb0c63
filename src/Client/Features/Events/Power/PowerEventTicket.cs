using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>A ticket for one game: what it costs, what it brings the team, and what the player wins with it.</summary>
sealed class PowerEventTicket : Component
{
    public const float Width = 320,
        Height = 356;

    const float PictureHeight = 96,
        PriceHeight = 52;

    static readonly string[] pictures = ["Competitions/ticket", "PowerEvents/ticket-game", "PowerEvents/ticket-brass"];
    static readonly SKColor power = new(0xFF8FD6E8);

    public required PowerEventTickets ticket { get; init; }
    public required SceneObject costContainer { get; init; }
    public required Label costAnimation { get; init; }

    /// <param name="place">From 0; the pictures come in turn.</param>
    public static SceneObject Build(PowerEventTickets ticket, int place, Action press)
    {
        var (name, cost) = (
            Theme.Caption1.Label(Theme.Ivory, RunTimeTextFixer.Fix(ticket.name ?? "")),
            Theme.Headline1.Label(Theme.Coral, $"-{ticket.price.Grouped()}")
        );
        (name.Wraps, name.LargestSize, name.SmallestSize, cost.Wraps) = (false, Theme.Caption1.Size, 22, false);
        cost.Color = cost.Color.WithAlpha(0);
        var price = new Row("Price", 12, Alignment.MiddleCenter)
        {
            Padding = new(24, 0),
            Height = PriceHeight,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Icon("coin", Theme.Brass, 36), new Words("Number", Theme.Title3.Label(Theme.Ivory, ticket.price.Grouped())) },
        };
        var rewards = new Row("Rewards", 12, Alignment.MiddleCenter) { Height = 44 };
        var card = new Column("Ticket", 6, Alignment.MiddleCenter)
        {
            Padding = new(16),
            Components =
            {
                Face(ticket),
                new Button { Tints = Tints.None },
                new PowerEventTicket
                {
                    ticket = ticket,
                    costContainer = price,
                    costAnimation = cost,
                },
            },
            Children =
            {
                new Artwork(pictures[place % pictures.Length], 180, PictureHeight, name: "Picture"),
                new Words("Name", name) { Components = { new LayoutElement { PreferredWidth = Width - 40 } } },
            },
        };
        card.Object.Get<Button>()!.Clicked.AddListener(press);
        if (ticket.ContainPowerPoints())
            card.Children.Add(new Words("Power", Theme.Display3.Label(power, $"+{ticket.power_points}")));
        card.Children.Add(rewards);
        card.Children.Add(price);
        card.Children.Add(new Words("Cost", cost) { Components = { new LayoutElement { IgnoresLayout = true } } });
        RewardBundleHelper.RenderInfo(ticket, info =>
        {
            if (rewards != null && info is not null)
                Fill(rewards, info, ticket.pay_to_win);
        });
        return card;
    }

    /// <summary>The price shakes, and flies away.</summary>
    public void PlayLoseAnimation()
    {
        SoundManager.PlaySound("GameEvent/event_level_lose");
        costContainer.Transform.ShakeTurn(0.6, 7);
        costAnimation.Transform.LocalPosition = default;
        costAnimation.Transform.LocalMoveYTo(Height / 2, 1.25);
        Tweens.Sequence().Append(costAnimation.FadeTo(1, 0.25)).Interval(0.75).Append(costAnimation.FadeTo(0, 0.25));
    }

    static RoundedImage Face(PowerEventTickets ticket)
    {
        var face = new RoundedImage
        {
            Color = Theme.Dusk,
            Radius = Theme.Radius.Panel,
            OutlineColor = Theme.Brass,
            OutlineWidth = 4,
        };
        if (ticket.ContainColor() && SKColor.TryParse(ticket.color_1, out var top) && SKColor.TryParse(ticket.color_2, out var bottom))
            (face.Color, face.Gradient) = (SKColors.White, new(top, bottom));
        return face;
    }

    /// <param name="isForSale">Its tokens are part of the bargain, and not told.</param>
    static void Fill(SceneObject rewards, RewardBundleRenderInfo info, bool isForSale)
    {
        foreach (var vital in info.rewardVitals.Where(vital => !isForSale || vital.type != VitalsRenderInfo.Type.Tokens))
            Add().SetItem(vital.textInfo.amount.Grouped(), vital.itemSprite, addSeparator: false);
        foreach (var item in info.rewardItems)
            Add().SetItem("", item.itemImageUrl, addSeparator: false);

        ItemRenderer Add()
        {
            var item = ItemRenderer.Build(Theme.Caption1);
            rewards.Children.Add(item);
            return item.Get<ItemRenderer>()!;
        }
    }
}
