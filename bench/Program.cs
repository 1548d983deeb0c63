using Quorzel.Bench;

// A scene of its own for each figure; add yours here.
Func<IEnumerable<string>>[] scenes =
[
    MovingCards.Run, RestingTable.Run, ManyTransforms.Run, TweenBench.Run, DispatchBench.Run, SeatsInTurn.Run,
    EmotesAtSeats.Run, GiftsAtTable.Run, CardsInPlay.Run, PlayedHand.Run, MeldsInPlay.Run, ClimbingView.Run, PiecesOnBoards.Run,
    LongList.Run, LongConversation.Run, GamesCatalogue.Run, TurningRing.Run, PucksInPlay.Run, TradedProperty.Run,
    RollingBalls.Run, StartingUp.Run, OpeningProfile.Run,
];
foreach (var scene in scenes.Where(scene => args.Length == 0 || args.Contains(scene.Method.DeclaringType!.Name)))
{
    foreach (var line in scene())
        Console.WriteLine(line);
}
