using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BanakilOnboardingPopup>("Prefabs/Popups/Games/Banakil/BanakilOnboardingPopup")]

namespace Quorzel;

/// <summary>Shows how a two moves on in its run when the real card comes.</summary>
sealed class BanakilOnboardingPopup : GameOnboardingPopup, ITemplate
{
    Action? dismissAction;

    public static SceneObject Build() =>
        Build(
            new BanakilOnboardingPopup(),
            "BanakilOnboardingPopup",
            "FTUE.move_bankal.title",
            "FTUE.move_bankal.text",
            BankalExplanation.Build()
        );

    public override void Load(PopupParams raw) => raw.TryGetValue("DismissAction", out dismissAction);

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    sealed class BankalExplanation : CardsExplanation
    {
        /// <summary>♠6, ♠7, ♣2, and the ♠8 that the two stands for.</summary>
        public static BankalExplanation Build() => Build(new BankalExplanation(), 17, 18, 39, 19);

        protected override Sequence Play()
        {
            Lay(target: 2);
            return Tweens
                .Sequence()
                .Interval(0.7)
                .Append(Cards[2].AnchoredMoveTo(PlaceOf(3), 0.5))
                .Join(Cards[3].AnchoredMoveTo(PlaceOf(2), 0.6))
                .Interval(1.2);
        }
    }
}
