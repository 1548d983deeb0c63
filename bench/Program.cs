/*
 * Runs the benchmark scenes one after another, prints their lines and reports through the exit
 * code whether a limit was missed. Reading each scene to its end also disposes its stage before
 * the next scene starts.
 */
using Quorzel.Bench;

// A scene of its own for each figure; add yours here.
Func<IEnumerable<string>>[] scenes =
[
    MovingCards.Run,
    RestingTable.Run,
    ManyTransforms.Run,
    TweenBench.Run,
    DispatchBench.Run,
    SeatsInTurn.Run,
    EmotesAtSeats.Run,
    GiftsAtTable.Run,
    CardsInPlay.Run,
    PlayedHand.Run,
    MeldsInPlay.Run,
    ClimbingView.Run,
    PiecesOnBoards.Run,
    LongList.Run,
    LongConversation.Run,
    GamesCatalogue.Run,
    TurningRing.Run,
    PucksInPlay.Run,
    TradedProperty.Run,
    RollingBalls.Run,
    MomentAtTable.Run,
    StoreShelves.Run,
    ArenaRounds.Run,
    StartingUp.Run,
    OpeningProfile.Run,
    Collecting.Run,
    RewardShows.Run,
    ManyCompetitions.Run,
    ManyClubs.Run,
    DivisionRanking.Run,
    RestingScreens.Run,
    LargePictures.Run,
];

// Only for who names them.
Func<IEnumerable<string>>[] longOnes = [LongEvening.Run, TouringScreens.Run];
// Names are matched against the class that declares Run, with case. Scenes keep the order of the
// lists, whatever the order of the arguments.
foreach (
    var scene in args.Length == 0 ? scenes : [.. scenes.Concat(longOnes).Where(scene => args.Contains(scene.Method.DeclaringType!.Name))]
)
{
    foreach (var line in scene())
        Console.WriteLine(line);
}
return Costs.HasMissed ? 1 : 0;
