using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A quick competition on home: its prize, and a button with its price.</summary>
sealed class HomeRenderCompetition : Component
{
    public const float Width = 440;

    const float PrizeSize = 140,
        ButtonHeight = 104;

    static readonly Surface cloth = new(new(0xFF17655C), new(0xFF0C3A3E), Theme.Ivory) { Rim = Theme.Brass, RimWidth = 4 };

    public required GenericButton button { get; init; }
    public required QuickEntry entry { get; init; }
    public required Competition competition { get; init; }

    public static float Height => UprightCanvas.Between(296, 436);

    /// <param name="height">Lower ones have a small picture beside the amount.</param>
    /// <param name="choose">Brings the card to the middle, and tells whether it was there.</param>
    public static SceneObject Build(Competition competition, float height, Func<bool> choose)
    {
        var hasLargePicture = height > 400;
        var (picture, prize, points) = (
            PrizePicture.Build(PrizeSize),
            CompetitionPrizes.Build(Theme.Display3, Alignment.MiddleCenter, hasPictures: !hasLargePicture),
            DivisionPoints.Build()
        );
        var button = new GenericButton("Enter")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonL,
            Height = ButtonHeight,
        };
        var card = new HomeRenderCompetition
        {
            button = button,
            entry = new() { Source = "quick_competition_carousel" },
            competition = competition,
        };
        var face = new RoundedImage { Radius = Theme.Radius.Panel };
        cloth.Cover(face);
        var item = new Column("Competition", Theme.Space.Step, Alignment.LowerCenter)
        {
            Padding = new(Theme.Space.BetweenTargets),
            ExpandsWidth = true,
            Components =
            {
                face,
                card,
                card.entry,
                new Button
                {
                    Target = face,
                    Tints = Tints.None,
                    Clicked = { Press },
                },
            },
            Children = { Centred(picture), prize, CompetitionSigns.Build(Alignment.MiddleCenter), button },
        };
        points.Components.Add(new LayoutElement { IgnoresLayout = true });
        (points.Transform.AnchorMin, points.Transform.AnchorMax, points.Transform.Pivot, points.Transform.AnchoredPosition) = (
            new(0, 1),
            new(0, 1),
            new(0, 1),
            new(Theme.Space.Inside, -Theme.Space.Inside)
        );
        item.Children.Add(points);
        button.Clicked.Add(Press);
        picture.SetActive(hasLargePicture);
        picture.Get<PrizePicture>()!.Show(competition);
        prize.Get<CompetitionPrizes>()!.Show(competition, onlyFirst: true);
        points.Get<DivisionPoints>()!.Show(competition);
        item.Object.GetInChildren<CompetitionSigns>()!.Show(competition);
        return item;

        void Press()
        {
            if (choose())
                card.OnClick();
        }
    }

    /// <summary>The last card leads to all competitions.</summary>
    public static SceneObject BuildList(Func<bool> choose) =>
        new Tile("AllCompetitions", "trophy")
        {
            Term = "home.all_competitions",
            Clicked =
            {
                () =>
                {
                    if (choose())
                        OurSceneManager.GoToScene("AllCompetitions");
                },
            },
        };

    protected override void WhenCreated()
    {
        entry.Show(competition);
        entry.ViewsChanged = ShowPrice;
        ShowPrice();
    }

    static SceneObject Centred(SceneObject picture) =>
        new("Middle") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { picture } };

    void ShowPrice()
    {
        if (competition.locked == true)
        {
            button.Icon = "lock";
            button.Surface = Theme.Buttons.SolidGrey;
            button.Component.SetText((competition.entry_fee ?? 0).Grouped());
        }
        else
            EntryPrice.Show(button, competition);
    }

    void OnClick()
    {
        if (competition.locked == true)
            PopupsScheduler.Show(new BasePopup("competition_is_locked") { Message = I18n.T("competition_is_locked") });
        else
            entry.Enter();
    }
}
