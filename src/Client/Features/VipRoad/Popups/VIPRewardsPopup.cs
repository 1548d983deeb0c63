/*
 * Serves the two popups that open from the card of the VIP road. The one for rewards starts with
 * an empty column; once it is shown, Init goes through the bundle and Add gives each prize its
 * place in a row, so the order of the calls is the order on the screen. Items need a lookup first
 * and come last, when Resolve answers. The other popup gets the address of the milestone's picture
 * through Init and has buttons to a web page and to the feedback form.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.VIPTiering.VIPRewardsPopup>("Store/VIPs/VipRewardsPopup")]
[assembly: Template<Quorzel.VIPTiering.VIPMoreInfoPopup>("Store/VIPs/VipMoreInfoPopup")]

namespace Quorzel.VIPTiering;

/// <summary>What a milestone gives, all of it together.</summary>
sealed class VIPRewardsPopup : Component, ITemplate
{
    const int InRow = 3;

    /// <summary>
    /// Starts without children; Add puts the rows in as they are needed.
    /// </summary>
    public required SceneObject Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new Column("Rows", Theme.Space.BetweenBlocks, Alignment.MiddleCenter);
        return new PopupPanel("VipRewards", "crown")
        {
            Components = { new VIPRewardsPopup { Rows = rows } },
            Children = { PopupPanel.Header("vip_road.rewards"), rows },
        };
    }

    public void Init(QuorzelBundle rewardBundle)
    {
        if (rewardBundle.ContainsTokens())
            Add().SetTokens(rewardBundle.tokens);
        if (rewardBundle.ContainsZorva())
            Add().SetZorva(rewardBundle.zorva_days);
        if (rewardBundle.ContainsXPs())
            Add().SetXps(rewardBundle, rewardBundle.xps);
        ItemsHelpers.Resolve(rewardBundle.items, QuorzelBundle.Shown, found =>
        {
            // The answer may come after the popup has gone, and there is then nothing left to add
            // to.
            if (this == null)
                return;
            foreach (var (line, item) in found)
            {
                var prize = Add();
                prize.SetItem(
                    item,
                    new ItemDetails
                    {
                        id = item.id,
                        amount = line.amount,
                        duration_days = line.duration_days,
                    }
                );
                // A missing duration counts as permanent just as zero does, and this is told for
                // game tables alone. It comes after SetItem, so that it follows the text the prize
                // has by then.
                if (line.duration_days is not > 0 && item.applies_on == ItemsHelpers.AppliesOn.GameTable)
                    prize.text.Text += "\n" + I18n.T("store.item.permanent");
            }
        });
    }

    RewardBundleTooltipPrize Add()
    {
        // Prizes and plus signs are both children: three prizes with two signs between them make 2
        // * 3 - 1 = 5. The fourth prize thus finds a full row and starts another. An empty column
        // gets its first row the same way.
        if (Rows.Children is not [.., var row] || row.ChildCount >= 2 * InRow - 1)
            Rows.Children.Add(row = new Row("Row", alignment: Alignment.MiddleCenter));
        // The sign goes in before a prize and only when the row has one already, so no row begins
        // with a sign.
        if (row.ChildCount > 0)
            row.Children.Add(new Words("Plus", Theme.Title1.Label(Theme.Brass, "+")));
        var prize = RewardBundleTooltipPrize.Build();
        prize.Components.Add(
            new LayoutElement { PreferredWidth = RewardBundleTooltipPrize.Size.X, PreferredHeight = RewardBundleTooltipPrize.Size.Y }
        );
        row.Children.Add(prize);
        return prize.Get<RewardBundleTooltipPrize>()!;
    }
}

/// <summary>Leads to the page that explains the road, and to us.</summary>
sealed class VIPMoreInfoPopup : Component, ITemplate
{
    const float PictureHeight = 320;

    public required Image milestoneImage { get; init; }

    /// <summary>
    /// A relative info_url is joined to the deep link, while an absolute one replaces it, as Uri
    /// does when it combines two.
    /// </summary>
    public static SceneObject Build()
    {
        var picture = VIPTieringProgress.ToCome();
        return new PopupPanel("VipMoreInfo", "info")
        {
            Components = { new VIPMoreInfoPopup { milestoneImage = picture } },
            Children =
            {
                PopupPanel.Header("vip_road.title"),
                new SceneObject("Milestone")
                {
                    ActiveSelf = false,
                    Components =
                    {
                        picture,
                        new LayoutElement { PreferredHeight = PictureHeight },
                    },
                },
                PopupPanel.Line("Text", "vip_road.about", Theme.Body1, Theme.Ivory),
                new GenericButton("LearnMore")
                {
                    Surface = Theme.Buttons.Green,
                    Term = "xps.learn_more",
                    Clicked =
                    {
                        static () =>
                            WebView.LoadUrl(
                                new Uri(new Uri(QuorzelHandlers.GetDeepLink()), I18n.TFixer("vip_road.info_url")).AbsoluteUri,
                                ""
                            ),
                    },
                },
                new GenericButton("Feedback")
                {
                    Surface = Theme.Buttons.Outline,
                    Icon = "feedback",
                    Term = "vip_road.feedback",
                    Clicked = { static () => FeedbackHelper.ShowFeedBackPopUp("New VIPs progress bar") },
                },
            },
        };
    }

    public void Init(string? imgUrl) => ImageLoader.LoadSpriteToTarget(imgUrl, milestoneImage);
}
