using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.InClubOnBoarding>("Clubs/OnBoardingLeaderboard")]

namespace Quorzel;

/// <summary>Explains the rankings on three pages, and leads to the choice of the club's game.</summary>
sealed class InClubOnBoarding : GenericPopupRenderer, ITemplate
{
    const string Id = "OnBoardingLeaderboard";
    const float PageHeight = 820,
        PictureSize = 420;
    const int LastPage = 2;

    public required QuorzelGenericSlider pages { get; init; }
    public required SceneObject nextButton { get; init; }
    public required DesignButton pickGameButton { get; init; }

    int currentIndex;

    public static SceneObject Build()
    {
        var slider = new PageSlider(
            "Pages",
            PageHeight,
            Page("Clubs/club", "clubs"),
            Page("Clubs/Podium/crown", "members"),
            Page("Dice/die-5", "game")
        );
        var (next, pick, learn) = (
            new DesignButton("Next") { Term = "onboarding.next" },
            new DesignButton("PickGame"),
            new DesignButton("LearnMore") { Term = "clubs.whatsnew.learnmore", Style = ButtonStyle.Outline }
        );
        var popup = new InClubOnBoarding
        {
            pages = slider.Component,
            nextButton = next,
            pickGameButton = pick,
        };
        next.Clicked.Add(popup.Next);
        pick.Clicked.Add(PickGame);
        learn.Clicked.Add(popup.LearnMore);
        return new PopupSheet("LeaderboardOnBoarding")
        {
            Components = { popup },
            Frame =
            {
                Title = "inclub.ranking.title",
                Back = { () => PopupsScheduler.Dismiss(Id) },
                Content =
                {
                    new SceneObject("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } },
                    slider,
                    new SceneObject("RoomBelow") { Components = { new LayoutElement { FlexibleHeight = 1 } } },
                    next,
                    pick,
                    learn,
                },
            },
        };
    }

    /// <summary>Once on each device.</summary>
    public static void ShowOnce()
    {
        if (!StorageHelper.IsKeyEmpty(StorageHelper.isGamePickerFirstTime))
            return;
        StorageHelper.WriteStorage(StorageHelper.isGamePickerFirstTime, "1");
        PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = "Clubs/OnBoardingLeaderboard", OpenAnimation = new() });
    }

    protected override void WhenStarted()
    {
        var isCreator =
            SignedIn.User is { } player && ClubsHelper.IsCreator(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player);
        pickGameButton.Component.SetText(I18n.T(isCreator ? "inclub.ranking.pick_game" : "clubs.ok"));
        pages.OnPageChangeCallback(Turn);
        Turn(0);
    }

    void Next() => pages.GoToPage(currentIndex + 1);

    void Turn(int page)
    {
        currentIndex = page;
        nextButton.SetActive(page < LastPage);
        pickGameButton.Object.SetActive(page >= LastPage);
    }

    void LearnMore()
    {
        if (currentIndex == 1)
            ClubsScene.LearnMore();
        else
            ClubLeaderboardSettingsMenu.LearnMore();
    }

    static void PickGame()
    {
        PopupsScheduler.DismissAll();
        InClubScene.ins?.OpenSubSceneByName("games_picker");
    }

    static SceneObject Page(string picture, string about) =>
        new Column(about, Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Children =
            {
                new Artwork(picture, PictureSize, name: "Picture"),
                Text("Title", Theme.Headline1, Theme.BrassLight, $"inclub.ranking.{about}.title"),
                Text("Text", Theme.Body1, Theme.Ivory, $"inclub.ranking.{about}.text"),
            },
        };

    static SceneObject Text(string name, TypeStyle type, SkiaSharp.SKColor color, string term) =>
        new Words(name, type, color, wraps: true) { Term = term, Components = { new LayoutElement { PreferredWidth = 840 } } };
}
