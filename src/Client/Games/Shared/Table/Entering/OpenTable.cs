[assembly: Quorzel.Entry<Quorzel.OpenTable>]

namespace Quorzel;

sealed class OpenTable : ScreenSubject
{
    public override long IdOn(string screen, State state) => ScreenStack.IsGame(screen) && !GameStore.IsEmpty() ? GameStore.GameID ?? 0 : 0;

    public override string? ChannelOn(string screen) =>
        screen == "InGameLandscape" && GameStore.gameModule is { ShowsAim: true } ? $"game_visual_updates_{GameStore.GameID}" : null;

    public override string? TitleOn(string screen) =>
        screen == "Games" ? I18n.TFixer("games." + UniduxWrapper.State.GetState<GameListState>().gameName?.ToLowerInvariant()) : null;
}
