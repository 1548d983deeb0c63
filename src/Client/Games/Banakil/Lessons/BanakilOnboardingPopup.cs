using System.Numerics;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BanakilOnboardingPopup>("Prefabs/Popups/Games/Banakil/BanakilOnboardingPopup")]

namespace Quorzel;

/// <summary>Shows how a two moves on in its run when the real card comes.</summary>
sealed class BanakilOnboardingPopup : GameOnboardingPopup, ITemplate
{
    Action? dismissAction;

    public static SceneObject Build() =>
        Build(new BanakilOnboardingPopup(), "BanakilOnboardingPopup", "FTUE.move_bankal.title", "FTUE.move_bankal.text", BankalExplanation.Build());

    public override void Load(PopupParams raw) => raw.TryGetValue("DismissAction", out dismissAction);

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    sealed class BankalExplanation : MovingExplanation
    {
        const float CardWidth = 120, Between = 132, Below = 120, Height = 300;

        /// <summary>♠6, ♠7, ♣2, and the ♠8 that the two stands for.</summary>
        static readonly int[] values = [17, 18, 39, 19];

        Transform[] cards = [];

        public static BankalExplanation Build()
        {
            var size = CardDesign.Current.Size * CardWidth / CardDesign.Current.Size.X;
            var scene = new BankalExplanation();
            var root = new SceneObject("Explanation") { Components = { scene, new LayoutElement { PreferredHeight = Height } } };
            foreach (var value in values)
                root.Children.Add(new SceneObject("Card") { Transform = { Size = size }, Components = { new Image { Sprite = Resources.Load<Sprite>(CardDesign.Current.MiniFace(value)), TakesRays = false } } });
            scene.cards = [.. root.Children.Select(static card => card.Transform)];
            return scene;
        }

        protected override Sequence Play()
        {
            const float top = 56;
            for (var place = 0; place < cards.Length; place++)
                cards[place].AnchoredPosition = place < 3 ? PlaceOf(place) : PlaceOf(2) - new Vector2(0, Below);
            return Tweens.Sequence().Interval(0.7)
                .Append(cards[2].AnchoredMoveTo(PlaceOf(3), 0.5))
                .Join(cards[3].AnchoredMoveTo(PlaceOf(2), 0.6))
                .Interval(1.2);

            static Vector2 PlaceOf(int place) => new(Between * (place - 1.5f), top);
        }
    }
}
