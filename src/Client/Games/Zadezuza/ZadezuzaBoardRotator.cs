using Quorzel.Games.Cards;
using Quorzel.Interface;

namespace Quorzel.Games.Zadezuza;

/// <summary>Turns the board by an eighth and back, as the player likes it, and remembers that on the device.</summary>
sealed class ZadezuzaBoardRotator : Component
{
    const double RotateDuration = 0.4;

    /// <summary>Where the side seats stand beside a board whose arms point at them.</summary>
    const float NormalSeat = 620;

    static readonly PerRun<bool?> isRotated = new(() => null);

    public required SceneObject playerSeat1 { get; init; }

    public required SceneObject playerSeat3 { get; init; }

    public required IconButton toggle { get; init; }

    /// <summary>Usually it is.</summary>
    public static bool IsBoardRotated
    {
        get => isRotated.Value ??= StorageHelper.ES3_Load(StorageHelper.ZadezuzaBoardRotated, 1) == 1;
        private set
        {
            isRotated.Value = value;
            StorageHelper.ES3_Save(StorageHelper.ZadezuzaBoardRotated, value ? 1 : 0);
        }
    }

    public static SceneObject Build(SceneObject seat1, SceneObject seat3)
    {
        var button = new IconButton("TurnBoard", "star") { Transform = { AnchoredPosition = new(444, 850) } };
        var rotator = new ZadezuzaBoardRotator
        {
            playerSeat1 = seat1,
            playerSeat3 = seat3,
            toggle = button,
        };
        button.Component.OnClick(() => rotator.Flip());
        return new SceneObject("BoardRotator") { Components = { rotator }, Children = { button } };
    }

    /// <summary>Turned while marbles are under way, the board would leave them behind.</summary>
    public void Flip()
    {
        var (board, from) = (ZadezuzaManager.Instance, ZadezuzaManager.Instance.Angle);
        IsBoardRotated = !IsBoardRotated;
        board.Settle();
        board.Angle = from;
        toggle.Interactable = false;
        ZadezuzaHelper.PlaySound("TableRotation");
        Tweens
            .To(board, board => board.Angle, (board, angle) => board.Angle = angle, ZadezuzaManager.BoardRotation, RotateDuration)
            .Ease(Ease.InOutCubic)
            .OnComplete(() => toggle.Interactable = true);
        Place(RotateDuration);
    }

    protected override void WhenStarted() => Place(0);

    void Place(double duration)
    {
        toggle.Picture.Image.Sprite = Resources.Load<Sprite>(IsBoardRotated ? "Zadezuza/board-straight" : "Zadezuza/board-turned");
        var height = IsBoardRotated ? TableLayout.Current.Seats[1].Middle.Y : NormalSeat;
        foreach (var seat in new[] { playerSeat1, playerSeat3 })
            seat.Transform.LocalMoveYTo(height, duration).Ease(Ease.InOutCubic);
        // The cards behind the pictures go with them.
        foreach (var seat in new[] { 1, 3 })
            CardsManager
                .GetStack(CardsHelper.PlayerStackId(seat))
                .OrNull()
                ?.Transform.LocalMoveYTo(CardTable.At(new(0, height)).Y, duration)
                .Ease(Ease.InOutCubic);
    }
}
