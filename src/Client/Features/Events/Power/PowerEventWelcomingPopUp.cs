using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PowerEventWelcomingPopUp>("PowerEvents/PowerEventWelcomingPopUp")]

namespace Quorzel;

/// <summary>Three pages on what a contest is, for whoever opens the first one.</summary>
sealed class PowerEventWelcomingPopUp : Component, ITemplate
{
    const int Pages = 3;
    const float PageWidth = 840,
        PictureHeight = 520,
        PageHeight = 700,
        DotSize = 20;

    public required QuorzelGenericSwiper swiper { get; init; }
    public required SceneObject Dots { get; init; }
    public required GenericButton nextButton { get; init; }
    public required GenericButton continueButton { get; init; }

    public static SceneObject Build()
    {
        var shelf = new Swiper("Pages", PageWidth, PageHeight, [.. Enumerable.Range(1, Pages).Select(Page)]);
        var popup = new PowerEventWelcomingPopUp
        {
            swiper = shelf.Component,
            Dots = new Row("Dots", Theme.Space.BetweenTargets, Alignment.MiddleCenter),
            nextButton = new("Next") { Surface = Theme.Buttons.Play, Term = "power_event.next" },
            continueButton = new("Continue")
            {
                Surface = Theme.Buttons.Play,
                Term = "power_event.which_team",
                Object = { ActiveSelf = false },
            },
        };
        for (var i = 0; i < Pages; i++)
            popup.Dots.Children.Add(
                new("Dot")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Line,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new LayoutElement { PreferredWidth = DotSize, PreferredHeight = DotSize },
                    },
                }
            );
        return new PopupPanel("PowerEventWelcome", "quick")
        {
            Components = { popup },
            Children = { PopupPanel.Header("power_event.welcome"), shelf, popup.Dots, popup.nextButton, popup.continueButton },
        };
    }

    protected override void WhenCreated()
    {
        swiper.OnChange(Mark);
        nextButton.Component.OnClick(() => swiper.ChangeContent(Math.Min(swiper.CurrentIndex + 1, Pages - 1)));
        continueButton.Component.OnClick(() =>
        {
            PopupsScheduler.Dismiss("PowerEventWelcomingPopUp");
            PowerEventBox.GoOnFromWelcome();
        });
    }

    protected override void WhenStarted() => swiper.ChangeContent(0);

    void Mark(int page)
    {
        for (var i = 0; i < Pages; i++)
            Dots.Children[i].Get<RoundedImage>()!.Color = i == page ? Theme.Brass : Theme.Line;
        nextButton.Object.SetActive(page < Pages - 1);
        continueButton.Object.SetActive(page == Pages - 1);
    }

    static SceneObject Page(int number) =>
        new Column("Page", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new Image
                        {
                            Sprite = Resources.Load<Sprite>("PowerEvents/welcome-" + number),
                            TakesRays = false,
                            KeepsProportions = true,
                        },
                        new LayoutElement { PreferredHeight = PictureHeight },
                        new Upright(),
                    },
                },
                new Words("Text", Theme.Body1, Theme.Ivory, wraps: true) { Term = "power_event.welcome_" + number },
            },
        };
}
