using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionsUnlockPopUp>("Prefabs/Popups/CompetitionsUnlockPopUp")]

namespace Quorzel;

/// <summary>Celebrates that the player may enter competitions from now on.</summary>
sealed class CompetitionsUnlockPopUp : Component, ITemplate
{
    const float CupSize = 420,
        RaysSize = 640,
        Tilt = 3;

    public required Transform cup { get; init; }
    public required Transform shine { get; init; }
    public required Image whiteCupImage { get; init; }
    public required TransparencyGroup canvasGroup { get; init; }

    public static SceneObject Build()
    {
        var white = Picture("Competitions/cup");
        var cup = new SceneObject("Cup")
        {
            Transform = { Size = new(CupSize), LocalScale = new(.4f) },
            Components = { Picture("Competitions/cup") },
            Children = { Full("White", white) },
        };
        var rays = new SceneObject("Shine") { Transform = { Size = new(RaysSize) }, Components = { Picture("Competitions/rays") } };
        var popup = new CompetitionsUnlockPopUp
        {
            cup = cup.Transform,
            shine = rays.Transform,
            whiteCupImage = white,
            canvasGroup = new() { Alpha = 0 },
        };
        return new PopupPanel("CompetitionsUnlocked", icon: null)
        {
            Components = { popup, popup.canvasGroup },
            Children =
            {
                new SceneObject("Picture") { Components = { new LayoutElement { Height = RaysSize } }, Children = { rays, cup } },
                PopupPanel.Header("competitions.unlocked.title"),
                PopupPanel.Line("Message", "competitions.unlocked.message", Theme.Body1, Theme.Ivory),
                new GenericButton("Go")
                {
                    Surface = Theme.Buttons.Play,
                    Term = "competitions.unlocked.go",
                    Clicked = { GoToCompetitions },
                },
            },
        };
    }

    protected override void WhenStarted()
    {
        canvasGroup.FadeTo(1, .23);
        SoundManager.PlaySound("Competitions/unlock");
        cup.ScaleTo(1, .5).After(.1).Ease(Ease.OutBack);
        whiteCupImage.FadeTo(0, .3).After(.2);
        Tweens.Sequence().Append(cup.LocalTurnTo(Tilt, .3)).Append(cup.LocalTurnTo(-2, .1)).Append(cup.LocalTurnTo(0, .16)).After(.2);
        shine.SpinTo(360, 24).Ease(Ease.Linear).Loop();
    }

    static void GoToCompetitions()
    {
        CompetitionsAnalytics.LogInAppButton("CompetitionsButton", "CompetitionsUnlockPopUp");
        PopupsScheduler.DismissAll();
        OurSceneManager.GoToScene("AllCompetitions");
    }

    static Image Picture(string path) =>
        new()
        {
            Sprite = Resources.Load<Sprite>(path),
            KeepsProportions = true,
            TakesRays = false,
        };

    static SceneObject Full(string name, Image image)
    {
        var part = new SceneObject(name) { Components = { image } };
        part.Transform.Fill();
        return part;
    }
}
