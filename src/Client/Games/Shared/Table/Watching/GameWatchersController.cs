using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.GameWatchersController>(Quorzel.ButtonGroup.Info, order: 50)]

namespace Quorzel;

/// <summary>Tells how many are watching, and opens the list of them.</summary>
public sealed class GameWatchersController : TableButton
{
    readonly Badge count = new();

    public override string Icon => "watchers";

    /// <summary>Beside the title there is no room for it where the table can be turned, too. The list stays among the other actions.</summary>
    public override bool IsOffered => Logins().Any() && (TableLayout.Current.IsWide || !ToggleGameScene.IsOffered);

    internal static IEnumerable<string> Logins() =>
        (GameStore.Read("watchers_info", new JObject()) as JObject ?? [])
            .PropertyValues()
            .Select(watcher => $"{(watcher as JObject)?["login"] ?? watcher}");

    public override void ButtonClicked() => ShowWatchers();

    internal static void ShowWatchers() =>
        PopupsScheduler.Show(new BasePopup("watchers_popup") { TemplatePath = "Prefabs/Popups/Games/GameWatchersPopUp" });

    public override void Change() => count.Component.Count = Logins().Count();

    protected override void WhenCreated() => Object.Children.Add(count);
}
