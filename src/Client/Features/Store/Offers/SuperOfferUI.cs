/*
 * Builds one page for a super offer: a title bar with the time left, and below it rows of OfferUI
 * cards. The constructor does it all, from Header to Rows, which splits the offers, to Row, which
 * builds the cards of each part. Row also collects the cards in AttachedOffers, in the order of
 * the offers, so that callers can refresh or mark them later. Nothing here follows later changes
 * to the list of offers; another list needs a new page.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Offers under one name, with the time that is left for them, in rows: one large, two medium ones or three smaller ones.</summary>
sealed class SuperOfferUI : KitObject
{
    /// <summary>
    /// Day is in seconds, the unit of until_ends.
    /// </summary>
    const float HeaderHeight = 56, Day = 86400, OutlineWidth = 3;

    static readonly Surface panel = new(new(0xFF84203C), new(0xFF4E0F24), Theme.Ivory) { Rim = Theme.Brass, RimWidth = OutlineWidth };

    public SuperOfferUI(SuperOffer superOffer) : base($"super_offer_{superOffer.id}")
    {
        Components.Add(panel.Image(Theme.Radius.Panel));
        Components.Add(new VerticalGroup { Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets), Spacing = 8, ExpandsWidth = true });
        // All pages alike, whatever lies on them.
        Components.Add(new LayoutElement { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1, LayoutPriority = 2 });
        Children.Add(Header(superOffer));
        foreach (var row in Rows(superOffer.offers ?? []))
            Children.Add(Row(row, superOffer));
    }

    public List<OfferUI> AttachedOffers { get; } = [];

    /// <summary>The first card of a row decides how many it holds.</summary>
    public static IEnumerable<List<Offer>> Rows(IReadOnlyList<Offer> offers)
    {
        for (var next = 0; next < offers.Count;)
        {
            // Medium, small, large gives two rows: the medium one takes the small one along as its
            // second, and the large one stands alone. Sizes not listed here get a row of their
            // own.
            var room = SizeOf(offers[next]) switch { OfferSize.medium => 2, OfferSize.small or OfferSize.extra_small or OfferSize.nano => 3, _ => 1 };
            // Take gives fewer at the end of the list, so a last row may be short. It holds at
            // least one offer, which keeps the loop moving and lets Row read offers[0].
            List<Offer> row = [.. offers.Skip(next).Take(room)];
            yield return row;
            next += row.Count;
        }
    }

    /// <summary>
    /// A size that is missing or does not parse counts as large. The parsing heeds upper and lower
    /// case.
    /// </summary>
    static OfferSize SizeOf(Offer offer) => Enum.TryParse<OfferSize>(offer.size, out var size) ? size : OfferSize.large;

    static SceneObject Header(SuperOffer superOffer)
    {
        var (title, time) = (Theme.Title2.Label(Theme.BrassLight), Theme.Body2_Bold.Label(Theme.Ivory));
        (title.Wraps, time.Wraps) = (false, false);
        title.Text = RunTimeTextFixer.Fix(superOffer.name);
        var left = new SceneObject("TimeLeft") { Components = { time, new Upright() } };
        // Above one day only whole days are shown, rounded down: 200000 seconds make 2. At exactly
        // 86400 or less a running counter without days takes over.
        if (superOffer.until_ends > Day)
            time.Text = I18n.T("days", "DAYS", ((int)(superOffer.until_ends / Day)).ToString(CultureInfo.InvariantCulture));
        else
        {
            var counter = new TimeCounter { withDays = false };
            left.Components.Add(counter);
            counter.SetUntil(superOffer.until_ends);
        }
        return new("TitleBar")
        {
            Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft }, new ReadingOrder(), new LayoutElement { PreferredHeight = HeaderHeight } },
            Children = { new("Title") { Components = { title, new Upright() } }, new("Gap") { Components = { new LayoutElement { PreferredWidth = Theme.Space.BetweenBlocks } } }, new Icon("timer", Theme.Brass, Theme.IconSize.Small), left },
        };
    }

    SceneObject Row(List<Offer> offers, SuperOffer superOffer)
    {
        var row = new SceneObject($"{SizeOf(offers[0])}_template") { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsHeight = true }, new ReadingOrder() } };
        foreach (var offer in offers)
        {
            // Built in the size of the row's first offer, not its own, so that the cards of a row
            // match.
            var card = OfferUI.Build(SizeOf(offers[0]));
            card.Name = $"offer_{offer.id}";
            row.Children.Add(card);
            var face = card.Get<OfferUI>()!;
            face.SetOffer(offer, superOffer);
            AttachedOffers.Add(face);
        }
        return row;
    }
}
