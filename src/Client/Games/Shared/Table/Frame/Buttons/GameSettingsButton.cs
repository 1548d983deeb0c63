using Quorzel.Shared.UI.Popups;

[assembly: Quorzel.TableButton<Quorzel.GameSettingsButton>(Quorzel.ButtonGroup.MoreActions, order: 40)]

namespace Quorzel;

/// <summary>Opens the settings of the table and of the player at it.</summary>
public sealed class GameSettingsButton : TableButton
{
    public override string Icon => "settings";

    public override string Term => "ingame.settings";

    public override void ButtonClicked() => CommonPopupsHelper.ShowGameSettingsPopup();
}
