using Quorzel.Interface;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>What some days of a party's features bring and cost. The chosen one tells all.</summary>
sealed class PaidBundleCardUI : Component
{
    const float MarkSize = 56,
        CoinSize = 44;

    static readonly Surface paid = new(Theme.Buttons.Purple.Top, new(0xFF3D2560), Theme.Ivory) { Rim = Theme.Brass, RimWidth = 4 };

    public required PartyPaidBundle Bundle { get; init; }
    public required RoundedImage face { get; init; }
    public required Image mark { get; init; }
    public required SceneObject itemsContainer { get; init; }

    public static PaidBundleCardUI Build(PartyPaidBundle bundle, Action chosen)
    {
        var (face, mark) = (new RoundedImage { Radius = Theme.Radius.Panel }, new Icon(null, SkiaSharp.SKColors.White, MarkSize));
        var features = new Column("Features", Theme.Space.Step) { Padding = new(0, 0, 0, Theme.Space.Step), ExpandsWidth = true };
        foreach (var feature in bundle.features)
            features.Children.Add(BundleCardItemUI.Build(feature));
        var card = new PaidBundleCardUI
        {
            Bundle = bundle,
            face = face,
            mark = mark.Image,
            itemsContainer = features,
        };
        _ = new Column("Bundle", Theme.Space.BetweenTargets)
        {
            Padding = new(Theme.Space.Inside, UprightCanvas.Between(8, Theme.Space.Inside)),
            ExpandsWidth = true,
            Components =
            {
                card,
                face,
                new Button
                {
                    Target = face,
                    Tints = ButtonFace.Tints,
                    Clicked = { chosen },
                },
            },
            Children =
            {
                new Row("Head", Theme.Space.BetweenBlocks)
                {
                    Children =
                    {
                        mark,
                        new Column("Texts", alignment: Alignment.MiddleLeft)
                        {
                            ExpandsWidth = true,
                            Grows = true,
                            Children =
                            {
                                Text("Title", bundle.title, Theme.Title1, Theme.Ivory),
                                Text("Subtitle", bundle.subtitle, Theme.Body2, Theme.Mist),
                            },
                        },
                        new Words("Price", Theme.Title1.Label(Theme.BrassLight, bundle.price.Grouped())),
                        new Icon("coin", Theme.BrassLight, CoinSize),
                    },
                },
                features,
            },
        };
        return card;
    }

    public void SetChosen(bool isChosen)
    {
        (isChosen ? paid : Theme.Row).Cover(face);
        mark.Sprite = Resources.Load<Sprite>(isChosen ? "Marks/star-full" : "Marks/star-empty");
        itemsContainer.SetActive(isChosen);
    }

    static SceneObject Text(string name, string? term, TypeStyle type, SkiaSharp.SKColor color) =>
        new Words(name, type, color, atStart: true, wraps: true) { Term = term ?? "" };
}
