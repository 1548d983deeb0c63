using Quorzel.Interface;

[assembly: Template<Quorzel.LeekhaPassCardsPopUp>("Prefabs/Popups/Games/Leekha/LeekhaPassCardsPopUp")]
[assembly: Template<Quorzel.LeekhaPassCardsPopUp>("Prefabs/Popups/Games/Sbeetiya/SbeetiyaPassCardsPopup")]

namespace Quorzel;

sealed partial class LeekhaPassCardsPopUp : ITemplate
{
    /// <summary>Of the pictures at both sides, from the middle of the cloth.</summary>
    static float SeatHeight => TableLayout.Current.Seats[1].Middle.Y - TableLayout.Current.Cloth.Y;

    const float PlaceWidth = 148,
        ArrowSize = 64;

    public static SceneObject Build()
    {
        var places = new SceneObject[Passed];
        var row = new SceneObject("Places")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenBlocks },
            },
        };
        for (var i = 0; i < Passed; i++)
            row.Children.Add(
                places[i] = new Artwork("Marks/card-place", PlaceWidth, CardButton.HeightOf(PlaceWidth))
                {
                    Image = { KeepsProportions = false },
                }
            );
        var receiver = new PlayerName(Theme.Body2_Bold, alignment: Alignment.MiddleLeft)
        {
            Component = { smallestSize = Theme.Caption2.Size },
            Components =
            {
                new LayoutElement
                {
                    PreferredWidth = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                },
            },
        };
        var count = Theme.ButtonM.Label(Theme.Ivory);
        var pass = new GenericButton("Pass")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = "leekha.pass",
            Children = { new Words("Count", count) },
        };
        var hand = new SceneObject("Hand") { Components = { new LayoutElement { IgnoresLayout = true } } };
        var (left, right) = (Arrow(0), Arrow(1));
        return QuestionPopup.Build(
            "LeekhaPassCardsPopUp",
            "leekha.pass.title",
            new LeekhaPassCardsPopUp
            {
                passCardsButtonNew = pass,
                count = count,
                receiver = receiver.Component,
                places = places,
                hand = hand,
                leftArrow = left,
                rightArrow = right,
            },
            row,
            new Row("Receiver", 16, Alignment.MiddleCenter)
            {
                Padding = new(Theme.Space.Inside, 20),
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Reef,
                        Radius = Theme.Radius.Button,
                        TakesRays = false,
                    },
                },
                Children =
                {
                    new Words("To", Theme.Body2, Theme.Mist) { Term = "leekha.pass.to" },
                    new Icon("arrow-right", Theme.Brass, Theme.IconSize.Small),
                    receiver,
                },
            },
            pass,
            left,
            right,
            hand
        );
    }

    /// <summary>On the edge of the popup, towards whoever gets the cards.</summary>
    static SceneObject Arrow(int edge)
    {
        // Arrows turn with the language, and seats do not.
        var icon = edge == 1 == TableLayout.AfterReading > 0 ? "arrow-right" : "arrow-left";
        return new SceneObject("Arrow")
        {
            Transform =
            {
                AnchorMin = new(edge, 0.5f),
                AnchorMax = new(edge, 0.5f),
                AnchoredPosition = new(0, SeatHeight),
                Size = new(ArrowSize),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new Icon(icon, Theme.Ink) },
        };
    }
}
