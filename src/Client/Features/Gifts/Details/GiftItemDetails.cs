using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>What a gift costs and how many of it there are. Only who has been given them knows of those that are hidden.</summary>
sealed class GiftItemDetails : Component
{
    const float Height = 140;

    public required Label price { get; init; }
    public required Label totalCount { get; init; }
    public required Label presenetd { get; init; }

    public static SceneObject Build()
    {
        var (total, shown, price) = (
            Theme.Title1.Label(Theme.Ivory, "0"),
            Theme.Title1.Label(Theme.Ivory, "0"),
            Theme.Title1.Label(Theme.Ivory, "0")
        );
        return new Row("GiftItemDetails", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            ExpandsWidth = true,
            Components =
            {
                new GiftItemDetails
                {
                    totalCount = total,
                    presenetd = shown,
                    price = price,
                },
            },
            Children =
            {
                Box("Total", total, "social_gifting.details.received"),
                Box("Shown", shown, "social_gifting.details.shown"),
                Box("Price", price, "social_gifting.details.price"),
            },
        };
    }

    public void RenderGiftDetails(GiftReceived giftReceived, bool imReceiver)
    {
        totalCount.Object.Parent!.SetActive(imReceiver);
        totalCount.Text = giftReceived.total_count.Grouped();
        price.Text = (giftReceived.gift?.price ?? 0).Grouped();
        presenetd.Text = (giftReceived.total_shown_count ?? 0).Grouped();
    }

    public void RenderGiftDetails(ReceivedGiftDetails receivedGiftDetails)
    {
        price.Text = (receivedGiftDetails.gift?.price ?? 0).Grouped();
        presenetd.Text = (
            receivedGiftDetails.recent_gifters?.Where(gifter => gifter.shown).Sum(gifter => gifter.total_count) ?? 0
        ).Grouped();
        totalCount.Text = receivedGiftDetails.gift_total_count.Grouped();
    }

    static SceneObject Box(string name, Label number, string term) =>
        new Column(name, alignment: Alignment.MiddleCenter)
        {
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Button),
                new LayoutElement { PreferredWidth = 0, MinHeight = Height },
            },
            Children =
            {
                new Words("Number", number),
                new Words("What", Theme.Caption1, Theme.Mist, wraps: true) { Term = term },
            },
        };
}
