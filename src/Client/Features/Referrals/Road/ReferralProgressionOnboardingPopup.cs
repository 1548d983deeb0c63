using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Onboarding;

[assembly: Template<Quorzel.Shared.UI.Popups.ReferralProgression.Scripts.ReferralProgressionOnboardingPopup>(
    Quorzel.Shared.UI.Popups.ReferralProgression.Scripts.ReferralProgressionOnboardingPopup.Path
)]

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

/// <summary>Tells how invitations lead to chests.</summary>
sealed class ReferralProgressionOnboardingPopup : GenericPopupRenderer, ITemplate
{
    public const string Path = "ReferralProgressionOnboardingPopup";

    const float StarSize = 84,
        Beside = 1100;

    Action? dismissAction;

    public required Label levelNumber { get; init; }

    public static SceneObject Build()
    {
        var level = Theme.Body2_Bold.Label(Theme.BrassLight);
        var number = new Words("Number", level);
        number.Transform.Fill();
        var star = new Artwork("Marks/badge-level", StarSize, name: "Level") { Children = { number } };
        SceneObject[] parts =
        [
            OnboardingParts.Part("Title", 480, PopupPanel.Line("Title", "referral_progression.title", Theme.Display2, Theme.BrassLight)),
            OnboardingParts.Part(
                "Block1",
                200,
                OnboardingParts.Block(new Icon("share", Theme.Brass, StarSize), "referral_progression.explain.invite")
            ),
            OnboardingParts.Part("Block2", -20, OnboardingParts.Block(star, "referral_progression.explain.level")),
            OnboardingParts.Part(
                "Block3",
                -240,
                OnboardingParts.Block(new Icon("gifts", Theme.Brass, StarSize), "referral_progression.explain.chests")
            ),
            OnboardingParts.Part(
                "Close",
                -480,
                new GenericButton("CloseButton")
                {
                    Surface = Theme.Buttons.Play,
                    Type = Theme.Headline2,
                    Term = "xps.understood",
                }
            ),
        ];
        var groups = parts.Select(part => part.Get<TransparencyGroup>()!).ToArray();
        var background = new Image { Color = Theme.Night.WithAlpha(0) };
        var popup = new SceneObject("ReferralProgressionOnboarding")
        {
            Components =
            {
                background,
                new ReferralProgressionOnboardingPopup { levelNumber = level },
                new GenericOnboardingAnimatedPopup
                {
                    background = background,
                    title = groups[0],
                    close = groups[4],
                    block1 = parts[1].Transform,
                    block1Cg = groups[1],
                    block2 = parts[2].Transform,
                    block2Cg = groups[2],
                    block3 = parts[3].Transform,
                    block3Cg = groups[3],
                },
            },
        };
        foreach (var part in parts)
            popup.Children.Add(part);
        foreach (var group in groups)
            group.Alpha = 0;
        foreach (var block in parts[1..4])
            block.Transform.AnchoredPosition = block.Transform.AnchoredPosition with { X = I18n.IsCurrentLangRTL() ? Beside : -Beside };
        popup.Transform.Fill();
        return popup;
    }

    public override void Load(PopupParams raw) => raw.TryGetValue("DismissAction", out dismissAction);

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    protected override void WhenCreated() =>
        levelNumber.Text = (SignedIn.Settings?.referral_progression_level_thershold ?? 0).ToString(CultureInfo.InvariantCulture);
}
