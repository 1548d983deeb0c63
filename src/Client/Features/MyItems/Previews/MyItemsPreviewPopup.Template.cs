/*
 * Builds the general item preview: a picture of fixed width with a full-screen mark, and beside it
 * a column of text lines. A press on the picture runs ShowInUse. The component is created with its
 * labels before they are placed, and the column, the counter and the listener are then attached
 * through it. Build leaves the texts unset, to be filled when an item is shown.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.MyItems;

sealed partial class MyItemsPreviewPopup
{
    const float PictureWidth = 400,
        MarkSize = 72;

    public static MyItemsPreviewPopup Build(SceneObject stage)
    {
        var picture = new Image { KeepsProportions = true, Color = SKColors.Transparent };
        var button = new Button { Target = picture, Tints = Tints.None };
        // Hidden until needed. Anchored to the bottom right corner and moved by half its size, 72
        // / 2 = 36, to the left and up, so that it stays within the picture.
        var mark = new SceneObject("FullScreen")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(1, 0),
                AnchorMax = new(1, 0),
                AnchoredPosition = new(-MarkSize / 2, MarkSize / 2),
                Size = new(MarkSize),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(200),
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Icon("open", Theme.Ivory, 40) },
        };
        var place = new SceneObject("Picture") { Components = { picture, button }, Children = { mark } };
        place.Transform.Fill();
        var counter = new TimeCounter { withDays = false };
        var panel = new MyItemsPreviewPopup
        {
            itemImage = picture,
            itemImageBtn = button,
            fullScreenIcon = mark,
            timeCounter = counter,
            itemName = Line(Theme.Headline2, Theme.BrassLight),
            subtitle = Line(Theme.Body2, Theme.Mist),
            duration = Line(Theme.Body2, Theme.Ivory),
            timer = Line(Theme.Body2_Bold, SKColors.White),
            levelText = Line(Theme.Caption1, Theme.Mist),
            rarityText = Line(Theme.Body2_Bold, Theme.Ivory),
        };
        // The column takes the width that the picture leaves. A preferred width of 0 keeps a long
        // text from claiming more.
        var texts = new Column("Texts", 4, Alignment.MiddleLeft)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { FlexibleWidth = 1, PreferredWidth = 0 },
            },
        };
        // The order of this list is the order of the lines in the column, whatever the order of
        // the initialisers above.
        foreach (var line in (Label[])[panel.itemName, panel.rarityText, panel.levelText, panel.subtitle, panel.duration, panel.timer])
            texts.Children.Add(new Words("Line", line, atStart: true));
        // Comes after the loop, where the timer label is put into a scene object; the counter has
        // to join it there.
        panel.timer.Object.Components.Add(counter);
        button.Clicked.AddListener(panel.ShowInUse);
        var face = Face("ItemPreview", stage, panel);
        face.Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.Inside),
                Spacing = Theme.Space.Inside,
                Alignment = Alignment.MiddleCenter,
                ExpandsHeight = true,
            }
        );
        face.Components.Add(new ReadingOrder());
        // The outer object fixes the width at 400, and the picture inside fills it, keeping its
        // proportions.
        face.Children.Add(new("PicturePlace") { Components = { new LayoutElement { Width = PictureWidth } }, Children = { place } });
        face.Children.Add(texts);
        return panel;

        // A line may shrink from the size of its own style down to that of Caption2, so a long
        // name can still fit the column.
        static Label Line(TypeStyle type, SKColor colour)
        {
            var line = type.Label(colour);
            (line.LargestSize, line.SmallestSize) = (type.Size, Theme.Caption2.Size);
            return line;
        }
    }
}
