[assembly: Template<Quorzel.BanakilTable>("Scenes/Games/Banakil")]
[assembly: Template<Quorzel.BanakilTable>("Scenes/Games/BanakilLandscape")]

namespace Quorzel;

/// <summary>The table of Banakil. The melds of partners lie together.</summary>
abstract class BanakilTable : ITemplate
{
    const float ScoresWidth = 1000,
        BetweenBurnt = 56;

    /// <summary>Of the fire. Those below them lie in a pile.</summary>
    const int SeenApart = 9;

    public static SceneObject Build() => Build(MeldPanel.Build(new HandSumUI()), ChildAlignment.BanakilUpper, ChildAlignment.BanakilUpper);

    /// <param name="panel">Lays the player's melds down.</param>
    /// <param name="ours">How the melds of the player's side lie.</param>
    internal static SceneObject Build(SceneObject panel, ChildAlignment ours, ChildAlignment theirs)
    {
        var places = MeldLayout.Current;
        var card = places.CardWidth / TableLayout.UnitsInWorld;
        var fire = new StackSortingController
        {
            stackType = StacksType.FireStack,
            maxDeckCards = SeenApart,
            spacing = BetweenBurnt / TableLayout.UnitsInWorld - card,
            shift = new(-card / 2, 0),
        };
        var cards = MeldTable.Build(
            static () => new MeldStacker(),
            fire,
            MeldTable.Melds(places.Sides[0], ours, new SideNzoolStacksController { indexUI = 0 }),
            MeldTable.Melds(places.Sides[1], theirs, new SideNzoolStacksController { indexUI = 1 })
        );
        return MeldTable.Seat(
            "Banakil",
            cards,
            new MeldUIController(),
            TableCorners.Build((GameRoundsScore.Build(), ScoresWidth)),
            panel,
            static () => new BanakilOnboarding()
        );
    }
}
