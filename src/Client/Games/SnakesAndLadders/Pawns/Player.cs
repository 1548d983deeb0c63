using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The pawn of a seat.</summary>
sealed class Player : Component
{
    const float StartX = -3.26f,
        StartApart = 0.6f;
    const double BubbleSeconds = 0.5;

    public required int playerIndex { get; init; }

    public required SceneObject shieldParticle { get; init; }

    public PlayerAnimation Animation { get; private set; } = null!;

    public PlayerMovement Movement { get; private set; } = null!;

    /// <summary>Where it stands, or comes to stand.</summary>
    public int CurrentPlatform { get; set; }

    static GameController Controller => GameController.Instance;

    public static SceneObject Build(int seat)
    {
        var bubble = new SceneObject("Shield")
        {
            ActiveSelf = false,
            Components = { TowerPicture.Of("shield-bubble", TowerOrder.Pawn + 3) },
        };
        var player = new Player { playerIndex = seat, shieldParticle = bubble };
        var (figure, movement) = (PlayerAnimation.Build(player), new PlayerMovement { player = player });
        (player.Animation, player.Movement) = (figure.Get<PlayerAnimation>()!, movement);
        return new SceneObject($"Player_{seat}") { Components = { player, movement }, Children = { figure, bubble } };
    }

    /// <summary>Block 0 is the start beside the tower.</summary>
    public Vector2 GetPosition(int platform) =>
        platform > 0 ? Controller.Platforms.GetMovementPosition(platform) : new(StartX - StartApart * playerIndex, Platforms.BlockSize);

    /// <summary>Stands there at once, whatever it was doing.</summary>
    public void Place(int platform)
    {
        CurrentPlatform = platform;
        Movement.Cancel();
        Transform.AnchoredPosition = GetPosition(platform);
        Animation.Direction(platform);
        EnableShield(PowerUp.AmIOwner(PowerUpKind.Shield, playerIndex));
        Rest();
    }

    /// <summary>Replays what the server tells of this seat.</summary>
    public void Play(Playback playback)
    {
        Movement.Cancel();
        Movement.StartMoveOnPlatform(playback.From, playback.To, playback.Ride);
    }

    /// <summary>Shows whether its player is to move.</summary>
    public void Rest()
    {
        if (Controller.PlayerTurn == playerIndex && Controller.InHand && !Controller.MoveAnimation)
            Animation.TurnAnimation(GameStore.IsMyTurn());
        else
            Animation.Idle();
    }

    /// <summary>Its walk and its ride are over.</summary>
    public void Stop()
    {
        Animation.Idle();
        if (CurrentPlatform == Controller.Platforms.Count)
        {
            EnableShield(false);
            Controller.Balloon.Release(this);
            return;
        }
        Animation.Direction(CurrentPlatform);
        Controller.Players.Settle();
    }

    public void EnableShield(bool value)
    {
        if (shieldParticle.ActiveSelf == value)
            return;
        var bubble = shieldParticle;
        Tweens.Kill(bubble.Transform);
        bubble.SetActive(true);
        bubble.Transform.LocalScale = new(value ? 0 : 1);
        bubble.Transform.ScaleTo(value ? 1 : 0, BubbleSeconds).OnComplete(() => bubble.SetActive(value));
    }
}
