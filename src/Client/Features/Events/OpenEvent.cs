[assembly: Quorzel.Entry<Quorzel.OpenEvent>]

namespace Quorzel;

sealed class OpenEvent : ScreenSubject
{
    public override long IdOn(string screen, State state) =>
        screen switch
        {
            "InEvent" => state.GetState<GameEventState>().currentEvent?.id ?? 0,
            "InPowerEvent" => state.GetState<PowerEventState>().currentPowerEvent?.id ?? 0,
            _ => 0,
        };

    /// <summary>Until it is known, the screen has no title.</summary>
    public override string? TitleOn(string screen) =>
        screen switch
        {
            "InEvent" => UniduxWrapper.State.GetState<GameEventState>().currentEvent?.name ?? "",
            "InPowerEvent" => UniduxWrapper.State.GetState<PowerEventState>().currentPowerEvent?.name ?? "",
            "InTreasureHunt" => UniduxWrapper.State.GetState<TreasureHunts.TreasureHuntState>().currentTreasureHunt?.name ?? "",
            _ => null,
        };
}
