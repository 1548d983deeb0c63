using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Offers under one name, with the time that is left for them, in rows: one large, two medium ones or three smaller ones.</summary>
sealed class SuperOfferUI : KitObject
{
    const float HeaderHeight = 56,
        Day = 86400,
        OutlineWidth = 3;

    /// <summary>What all offers lie on.</summary>
    public static readonly Surface Panel = new(new(0xFF84203C), new(0xFF4E0F24), Theme.Ivory)
    {
        Rim = Theme.Brass,
        RimWidth = OutlineWidth,
    };

    readonly SuperOffer superOffer;

    /// <param name="ended">Its time has just run out.</param>
    public SuperOfferUI(SuperOffer superOffer, Action? ended = null)
        : base($"super_offer_{superOffer.id}")
    {
        this.superOffer = superOffer;
        Components.Add(Panel.Image(Theme.Radius.Panel));
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets),
                Spacing = 8,
                ExpandsWidth = true,
            }
        );
        // All pages alike, whatever lies on them.
        Components.Add(
            new LayoutElement
            {
                Width = 0,
                FlexibleWidth = 1,
                LayoutPriority = 2,
            }
        );
        var header = Header(superOffer, ended);
        Children.Add(header);
        if (!string.IsNullOrEmpty(superOffer.extra_info))
            AddInfo(header, superOffer);
        if (!string.IsNullOrEmpty(superOffer.description))
            Children.Add(Line("Description", Theme.Caption1.Label(Theme.Ivory), superOffer.description));
        foreach (var row in Rows(superOffer.offers ?? []))
            Children.Add(Row(row, superOffer));
    }

    public List<OfferUI> AttachedOffers { get; } = [];

    public bool IsOver => superOffer.GetSecondsLeft() <= 0;

    /// <summary>The first card of a row decides how many it holds.</summary>
    public static IEnumerable<List<Offer>> Rows(IReadOnlyList<Offer> offers)
    {
        for (var next = 0; next < offers.Count; )
        {
            var room = SizeOf(offers[next]) switch
            {
                OfferSize.medium => 2,
                OfferSize.small or OfferSize.extra_small or OfferSize.nano => 3,
                _ => 1,
            };
            List<Offer> row = [.. offers.Skip(next).Take(room)];
            yield return row;
            next += row.Count;
        }
    }

    static OfferSize SizeOf(Offer offer) => Enum.TryParse<OfferSize>(offer.size, out var size) ? size : OfferSize.large;

    /// <summary>What there is to know besides: a text, or for some a page.</summary>
    static void AddInfo(SceneObject header, SuperOffer superOffer)
    {
        var info = new GenericButton("Info")
        {
            Surface = Theme.Row,
            Icon = "info",
            IconSize = Theme.IconSize.Small,
            Padding = default,
            Width = HeaderHeight,
            Height = HeaderHeight,
        };
        header.Children.Add(new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } });
        header.Children.Add(info);
        if (superOffer.super_offer_type == "sleeve_offer")
        {
            info.Clicked.Add(() => WebView.LoadUrl(superOffer.extra_info, ""));
            return;
        }
        var hint = new Hint("ExtraInfo", TooltipDir.TooltipBottom) { Text = RunTimeTextFixer.Fix(superOffer.extra_info!) };
        info.Children.Add(hint);
        info.Clicked.Add(() => hint.Component.Render());
        var (time, whatEnds) = (
            header.Find("TimeLeft")!,
            new Hint("TimeHint", TooltipDir.TooltipBottom) { Term = "offers.super_offer_timer_tooltip" }
        );
        time.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        time.Components.Add(new Button { Clicked = { () => whatEnds.Component.Render() } });
        time.Children.Add(whatEnds);
    }

    static SceneObject Line(string name, Label label, string text)
    {
        label.Text = RunTimeTextFixer.Fix(text);
        return new Words(name, label);
    }

    public static SceneObject Title(SuperOffer superOffer)
    {
        var title = Line("OfferTitle", Theme.Title2.Label(Theme.BrassLight), superOffer.name ?? "");
        title.Get<Label>()!.Wraps = false;
        return title;
    }

    /// <summary>Whole days, or a countdown on the last one. It goes with the end.</summary>
    public static SceneObject TimeLeft(SuperOffer superOffer, Action? ended = null)
    {
        var time = Theme.Body2_Bold.Label(Theme.Ivory);
        time.Wraps = false;
        var left = new Words("Time", time);
        var seconds = superOffer.GetSecondsLeft();
        var row = new Row("TimeLeft", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = seconds > 0 },
            Children = { new Icon("timer", Theme.Brass, Theme.IconSize.Small), left },
        };
        if (seconds > Day)
            time.Text = I18n.T("days", "DAYS", ((int)(seconds / Day)).ToString(CultureInfo.InvariantCulture));
        else if (seconds > 0)
        {
            var counter = new TimeCounter { withDays = false };
            left.Components.Add(counter);
            counter.SetUntil(seconds, action: () =>
            {
                row.Object.SetActive(false);
                ended?.Invoke();
            });
        }
        return row;
    }

    static SceneObject Header(SuperOffer superOffer, Action? ended)
    {
        var header = new Row("TitleBar", Theme.Space.InsideWide) { Height = HeaderHeight };
        if (superOffer.template?.name_background_image is { Length: > 0 } url)
        {
            var behind = new Image { Color = SkiaSharp.SKColors.Transparent, TakesRays = false };
            header.Children.Add(new Filling("TitleImage", behind, new LayoutElement { IgnoresLayout = true }));
            ImageLoader.LoadSpriteToTarget(url, behind);
        }
        header.Children.Add(Title(superOffer));
        header.Children.Add(TimeLeft(superOffer, ended));
        return header;
    }

    SceneObject Row(List<Offer> offers, SuperOffer superOffer)
    {
        var row = new Row($"{SizeOf(offers[0])}_template", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Group = { ExpandsHeight = true },
        };
        foreach (var offer in offers)
        {
            var card = OfferUI.Build(SizeOf(offers[0]), offer.IsProgressiveAdOffer());
            card.Name = $"offer_{offer.id}";
            row.Children.Add(card);
            var face = card.Get<OfferUI>()!;
            face.SetOffer(offer, superOffer);
            AttachedOffers.Add(face);
        }
        return row;
    }
}
