namespace Quorzel;

sealed class TrixPlayerAreaController : PlayerAreaController;
