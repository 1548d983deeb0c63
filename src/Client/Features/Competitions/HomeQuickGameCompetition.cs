using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The one quick competition that the server suggests for home's game, beside "play now".</summary>
sealed class HomeQuickGameCompetition : Component
{
    const float PictureSize = 96,
        ButtonWidth = 400;

    public required GenericButton button { get; init; }
    public required SceneObject picture { get; init; }
    public required SceneObject prizes { get; init; }
    public required QuickEntry entry { get; init; }

    /// <summary>For home's game, or none.</summary>
    public static Competition? Suggested =>
        SignedIn.Settings is { quick_access_competitions: true }
        && SignedIn.User?.suggested_competition is { } suggested
        && suggested.game_module == HomeHub.GetCurrentGame()
            ? suggested
            : null;

    public static SceneObject Build()
    {
        var button = new GenericButton("Enter") { Surface = Theme.Buttons.Play, Width = ButtonWidth };
        var quick = new HomeQuickGameCompetition
        {
            button = button,
            picture = PrizePicture.Build(PictureSize),
            prizes = CompetitionPrizes.Build(Theme.Title1),
            entry = new() { Source = "quick_competition" },
        };
        button.Clicked.Add(quick.entry.Enter);
        return new ListRow("QuickCompetition")
        {
            Object = { ActiveSelf = false },
            Surface = Theme.Panel,
            Height = ListRow.TwoLines,
            Start = quick.picture,
            Texts = { quick.prizes },
            End = { button },
            Components = { quick, quick.entry },
            Clicked = { quick.entry.Enter },
        };
    }

    protected override void WhenEnabled()
    {
        entry.ViewsChanged = Show;
        UniduxWrapper.Follow(this, _ => Suggested, _ => Show());
    }

    void Show()
    {
        if (Suggested is not { } competition)
            return;
        entry.Show(competition);
        picture.Get<PrizePicture>()!.Show(competition);
        prizes.Get<CompetitionPrizes>()!.Show(competition, onlyFirst: true);
        EntryPrice.Show(button, competition);
    }
}
