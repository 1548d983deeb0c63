using Quorzel.Games.HandRussian;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<RussianOnBoarding>("HandRussianOnBoarding")]

namespace Quorzel.Games.HandRussian;

/// <summary>Shows once, to whoever has gone down for the first time, that cards may be added to all melds.</summary>
sealed class RussianOnBoarding : GameOnboardingPopup, ITemplate
{
    const string Id = "hand_russian_onboarding";

    public static bool WasShown => StorageHelper.ES3_Load(StorageHelper.HandRussianOnBoardingKey, false);

    public static SceneObject Build() =>
        Build(
            new RussianOnBoarding(),
            "HandRussianOnBoarding",
            "games.hand_russian.add.title",
            "games.hand_russian.add.text",
            AddingExplanation.Build()
        );

    public static void Show()
    {
        if (!PopupsScheduler.ContainsPopup(Id))
            PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = "HandRussianOnBoarding", CloseBackground = false });
    }

    public override void OnPopupDismissed() => StorageHelper.ES3_Save(StorageHelper.HandRussianOnBoardingKey, true);

    sealed class AddingExplanation : CardsExplanation
    {
        /// <summary>♥7, ♥8, ♥9, and the ♥10 that goes on.</summary>
        public static AddingExplanation Build() => Build(new AddingExplanation(), 5, 6, 7, 8);

        protected override Sequence Play()
        {
            Lay(target: 3);
            return Tweens.Sequence().Interval(0.7).Append(Cards[3].AnchoredMoveTo(PlaceOf(3), 0.6)).Interval(1.2);
        }
    }
}
