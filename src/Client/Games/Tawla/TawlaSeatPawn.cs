namespace Quorzel;

/// <summary>Shows at a player's picture which pawns are whose.</summary>
sealed class TawlaSeatPawn : StateWidget
{
    const float Size = 60;

    protected override string[] events { get; } = ["change:gs"];

    public required int Index { get; init; }

    public static SceneObject Build(int screenSeat) =>
        new("Pawn")
        {
            Transform = { Size = new(Size) },
            Components =
            {
                new Image { TakesRays = false },
                new TawlaSeatPawn { Index = screenSeat },
            },
        };

    public override void Change() =>
        Object.Get<Image>()!.Sprite = TawlaBoardController.Picture(GameStore.MapIndexToRealIndex(Index) == 1 ? "pawn-black" : "pawn-white");
}
