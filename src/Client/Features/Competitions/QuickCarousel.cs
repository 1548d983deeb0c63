using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Home's quick competitions side by side. They are drawn anew when the server suggests others, or for another game.</summary>
abstract class QuickCarousel : Component
{
    QuickCompetitionCarouselData? shown;

    public required Swiper carousel { get; init; }

    protected List<SceneObject> Cards { get; private set; } = [];

    /// <summary>Those for home's game, or none.</summary>
    public static QuickCompetitionCarouselData? Suggested =>
        SignedIn.Settings is { quick_access_carousel_competitions: true }
        && SignedIn.User?.suggested_competitions is { competitions: [{ } first, ..] } suggested
        && first.game_module == HomeHub.GetCurrentGame()
            ? suggested
            : null;

    protected abstract List<SceneObject> MakeCards(QuickCompetitionCarouselData suggested);

    protected override void WhenEnabled()
    {
        Render();
        UniduxWrapper.Subscribe(this, ["Settings"], _ => Render(), useTakeUntilDisable: true);
    }

    void Render()
    {
        if (Suggested is not { } suggested || suggested == shown)
            return;
        // The player's card stays in the middle while only its numbers are new.
        var chosen =
            shown?.competitions![0].game_module == suggested.competitions![0].game_module
                ? carousel.Component.CurrentIndex
                : suggested.selected_competiton_index;
        shown = suggested;
        Cards = MakeCards(suggested);
        carousel.SetItems(Cards);
        carousel.Component.ChangeContent(Math.Clamp(chosen, 0, Cards.Count - 1));
    }
}
