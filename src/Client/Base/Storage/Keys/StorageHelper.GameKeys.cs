namespace Quorzel;

// Games and their tables.
public static partial class StorageHelper
{
    public const string FavoriteGames = "FavoriteGames";
    public const string lastGamePrefs = "LastOpenedGame";
    public const string PlayQoyodOption = "PlayQoyodOption";
    public const string EstimationRoundsOption = "EstimationRoundsOption";
    public const string PoolSettingAimWheel = "PoolAimWheel";
    public const string PoolTouchShoot = "PoolTouchShoot";
    public const string PoolTouchAim = "PoolTouchAim";
    public const string PoolCueSensitive = "PoolCueSensitive";
    public const string PoolCurrentTutorial = "PoolCurrentTutorial";
    public const string ZadezuzaBoardRotated = "ZadezuzaBoardRotated";
    public const string MinesweeperToggleMode = "MinesweeperToggleMode";
    public const string HandRussianOnBoardingKey = "HandRussianOnBoardingPopup";
    public const string ShayebDiscardPhaseKey = "ShayebDiscardPhase";
}
