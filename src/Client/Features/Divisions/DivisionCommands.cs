[assembly: AtLoad<Quorzel.Divisions.DivisionCommands>]

namespace Quorzel.Divisions;

abstract class DivisionCommands : IAtLoad
{
    public static void AtLoad() =>
        MuxReceiver.Handle("update_division_points", frame => DivisionsActions.RenderDivsTopNotch(Json.Read<LevelingUp>(frame[1])!));
}
