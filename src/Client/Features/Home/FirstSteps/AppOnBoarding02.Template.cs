/*
 * Builds the popup that introduces the house: a strip of pictures with title, message, dots and
 * buttons under it. Build makes the parts first and then passes the same objects both to the panel
 * as children and to the component as properties. The texts get no terms here and all three
 * buttons are put in the column; ResetToggles fills in the words and picks the buttons when the
 * component starts.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.AppOnBoarding02>("Home/AppOnBoarding02")]

namespace Quorzel;

public sealed partial class AppOnBoarding02 : ITemplate
{
    /// <summary>
    /// PictureShape is height divided by width, so dividing a height by it gives the width: 760
    /// becomes 920, which fits into the panel's 1000.
    /// </summary>
    const float Width = 1000,
        PictureShape = 760 / 920f,
        TextHeight = 116;

    /// <summary>The same on every page, so that nothing jumps.</summary>
    const float ButtonsHeight = 260;

    /// <summary>
    /// Must match the slides array of the component in number and order, because the page's index
    /// picks the words there. A fourth picture without a fourth slide would make ResetToggles index
    /// past the end.
    /// </summary>
    static readonly string[] pictures = ["1-play", "2-friends", "3-win"];

    /// <summary>
    /// Worked out at each read from the present canvas; pages already built keep the height they
    /// got.
    /// </summary>
    static float PictureHeight => UprightCanvas.Between(600, 760);

    public static SceneObject Build()
    {
        var slides = new PageStrip("Slides", PictureHeight);
        foreach (var picture in pictures)
            slides.Pages.Children.Add(Page(picture));
        var (title, message) = (new LocalizedText(), new LocalizedText());
        var next = new GenericButton("Next") { Surface = Theme.Buttons.Green, Term = "onboarding.next" };
        var skip = new GenericButton("Skip")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Brass),
            Height = Theme.ButtonHeight.Medium,
            Type = Theme.Subtitle3,
            Term = "onboarding.skip",
        };
        var play = new GenericButton("PlayNow")
        {
            Surface = Theme.Buttons.Play,
            Height = Theme.ButtonHeight.Square,
            Type = Theme.Display3,
            Radius = Theme.Radius.Panel,
            Term = "home.play_now",
        };
        return new PopupPanel("AppOnBoarding", icon: null, Width)
        {
            Components =
            {
                new AppOnBoarding02
                {
                    // The component acts on these very objects, so each one must also be among the
                    // children below to be seen.
                    nextButton = next.Component,
                    skipButton = skip.Component,
                    playNowButton = play.Component,
                    pager = slides.Component,
                    title = title,
                    message = message,
                },
            },
            Children =
            {
                slides,
                new SceneObject("Title") { Components = { Theme.Display3.Label(Theme.BrassLight), title } },
                new SceneObject("Message")
                {
                    Components =
                    {
                        Theme.Subtitle1.Label(Theme.Ivory, alignment: TextAlignment.TopCenter),
                        message,
                        new LayoutElement { MinHeight = TextHeight },
                    },
                },
                slides.Dots,
                new Column("Buttons", Theme.Space.BetweenTargets)
                {
                    ExpandsWidth = true,
                    Height = ButtonsHeight,
                    Children = { next, skip, play },
                },
            },
        };
    }

    static SceneObject Page(string picture)
    {
        var image = new Artwork("Home/FirstSteps/" + picture, PictureHeight / PictureShape, PictureHeight, name: "Picture");
        return new("Page") { Children = { image } };
    }
}
