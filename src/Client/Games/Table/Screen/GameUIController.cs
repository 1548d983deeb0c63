namespace Quorzel;

/// <summary>Writes the game's name into the header.</summary>
public sealed class GameUIController : Component
{
    readonly string[] events = ["change:gs", "change:gs:state", "change:gs:players_info"];

    public static void Change()
    {
        if (!GameStore.IsEmpty())
            OurSceneManager.GetActiveHeaderTitle()?.SetTitle(I18n.TFixer("games." + GameStore.GetGameModuleName()));
    }

    protected override void WhenEnabled()
    {
        GameEventManager.On(events, Change);
        Change();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener(events, Change);
}
