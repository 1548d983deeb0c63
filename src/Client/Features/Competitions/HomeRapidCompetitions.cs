using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Quick competitions below home's game, in place of "play now".</summary>
sealed class HomeRapidCompetitions : QuickCarousel
{
    const int ShownWithoutList = 2;

    /// <summary>Of a card. The window may have changed since.</summary>
    public required float height { get; init; }

    public static SceneObject Build()
    {
        var (width, height) = (HomeRenderCompetition.Width, HomeRenderCompetition.Height);
        var swiper = new Swiper("QuickCompetitions", width, height);
        swiper.Components.Add(new HomeRapidCompetitions { carousel = swiper, height = height });
        return swiper;
    }

    protected override List<SceneObject> MakeCards(QuickCompetitionCarouselData suggested)
    {
        var cards = suggested
            .competitions!.Select((competition, index) => HomeRenderCompetition.Build(competition, height, () => Choose(index)))
            .ToList();
        if (suggested.show_all_competitions_button && cards.Count > ShownWithoutList)
            cards.Add(HomeRenderCompetition.BuildList(() => Choose(cards.Count - 1)));
        return cards;
    }

    /// <returns>False if another card was in the middle until now.</returns>
    bool Choose(int index)
    {
        if (carousel.Component.CurrentIndex == index)
            return true;
        carousel.Component.ChangeContent(index);
        return false;
    }
}
