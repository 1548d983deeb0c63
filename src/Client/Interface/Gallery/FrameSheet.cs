/*
 * Builds a gallery page that shows a screen, a covering column and a popup inside one sheet. Their
 * contents are made first, since the text needs further components and a font size, and are then
 * placed in the tree. Wrapping objects with a preferred height give the screen and the column
 * their room.
 */
[assembly: Template<Quorzel.Interface.FrameSheet>("Gallery/Frames")]

namespace Quorzel.Interface;

/// <summary>What holds other pieces: screens, popups and long texts.</summary>
sealed class FrameSheet : ITemplate
{
    const float ScreenHeight = 560,
        TextHeight = 150,
        CoveredHeight = 340;

    public static SceneObject Build()
    {
        var text = new ScrollingText("Text") { Components = { new LayoutElement { PreferredHeight = TextHeight } } };
        // Added through the label, because the initialiser above sets components on the outer
        // object, which carries the height.
        text.Label.Object.Components.Add(new LocalizedText { Term = "something_went_wrong" });
        text.Label.Object.Components.Add(new Upright { AtStart = true });
        text.Label.FontSize = Theme.Display3.Size;
        // The braces after Content add to the list the screen already has; they do not replace it.
        var screen = new ScreenFrame("Screen")
        {
            Title = "sidepanel.settings",
            Content =
            {
                new ListRow("News") { Icon = "info", Term = "whats_new" },
            },
        };
        var covering = new PopupColumn([new Icon("info", Theme.Brass, Theme.IconSize.Large)], [new IconButton("Close", "close")])
        {
            Children = { PopupPanel.Line("Text", "whats_new", Theme.Headline1, Theme.BrassLight) },
        };
        // Window asks for a height of 560 and Covered for 340, and Covered also stretches its
        // child to the full height. The empty object after them only keeps 60 free before the
        // popup. The popup comes last and is given no height here; it holds a header, the
        // scrolling text and two buttons.
        return Gallery.Sheet(
            "Frames",
            new SceneObject("Window") { Components = { new LayoutElement { PreferredHeight = ScreenHeight } }, Children = { screen } },
            new SceneObject("Covered")
            {
                Components =
                {
                    new LayoutElement { PreferredHeight = CoveredHeight },
                    new HorizontalGroup { Alignment = Alignment.UpperCenter, ExpandsHeight = true },
                },
                Children = { covering },
            },
            new SceneObject("Star's room") { Components = { new LayoutElement { PreferredHeight = 60 } } },
            new PopupPanel("Popup", "info")
            {
                Children =
                {
                    PopupPanel.Header("whats_new"),
                    PopupPanel.Field("Field", text),
                    PopupPanel.Buttons(
                        new GenericButton("Yes") { Term = "confirm" },
                        new GenericButton("No") { Term = "cancel", Surface = Theme.Buttons.Outline }
                    ),
                },
            }
        );
    }
}
