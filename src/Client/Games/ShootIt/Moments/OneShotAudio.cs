namespace Quorzel.Games.ShootIt;

/// <summary>Sounds that are heard once, below "Sounds/".</summary>
static class OneShotAudio
{
    public const string PuckShoot = "ShootIt/PuckShoot",
        PuckHitPuck = "ShootIt/PuckHitPuck",
        PuckHitBall = "ShootIt/PuckHitBall",
        PuckHitBorder = "ShootIt/PuckHitBorder",
        BallHitBorder = "ShootIt/BallHitBorder",
        BallHitGoalNet = "ShootIt/BallHitGoalNet",
        FieldCoinToss = "ShootIt/FieldCoinToss",
        WhistleMatchStart = "ShootIt/WhistleMatchStart",
        WhistleGoal = "ShootIt/WhistleGoal",
        WhistleFoul = "ShootIt/WhistleFoul",
        WhistleWinning = "ShootIt/WhistleWinning",
        ConfettiPop = "ShootIt/ConfettiPop";
}
