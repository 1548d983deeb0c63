namespace Quorzel.Home;

/// <summary>How the buttons below the game are laid out.</summary>
enum HomeLayout
{
    NormalLayout,
    ExperimentLayout,
    QuickCompetitionLayout,
    QuickCompetitionsCarouselLayout,
}
