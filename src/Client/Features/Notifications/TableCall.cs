using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>
/// Calls the player to a table that waits for him, wherever he is. While he plays at another one, it is so small that it covers
/// neither cards nor buttons.
/// </summary>
public sealed class TableCall : Component
{
    /// <summary>In seconds. Whoever doesn't come is called again after as many, and has as many left then.</summary>
    const double Stays = 30;
    const float CloseAtTable = 56,
        SmallestText = 20;

    static readonly PerRun<TableCall?> shown = new(() => null);

    SceneObject? face;
    TableDesign? table;
    Area place;

    public required string Url { get; init; }

    /// <summary>Joined and ordered.</summary>
    public required string Message { get; init; }

    public required long? Player { get; init; }

    /// <summary>Another one takes its place.</summary>
    public static void Show(string url, string message)
    {
        End();
        shown.Value = new TableCall
        {
            Url = url,
            Message = message,
            Player = SignedIn.User?.id,
        };
        IOSNotificationManager.Canvas.Children.Add(new SceneObject("TableCall") { Components = { shown.Value } });
    }

    /// <param name="table">Null for any.</param>
    public static void End(long? table = null)
    {
        if (shown.Value != null && (table is null || shown.Value.IsTo(table)))
            shown.Value.Close();
    }

    protected override void WhenStarted() => CallLater(Close, Stays);

    /// <summary>Tables change their form with the window, and slide away.</summary>
    protected override void LateStep()
    {
        if (SignedIn.User?.id != Player || (GameStore.IAmPlaying() && IsTo(GameStore.GameID)))
        {
            Close();
            return;
        }
        if (IsInItsRoom)
        {
            face.OrNull()?.Destroy();
            face = null;
            return;
        }
        if (!GameStore.IsTableOnScreen())
            table = null;
        else if (table == null)
            table = Scenes.FindFirst<TableDesign>();
        var now = table == null ? default : TableLayout.Current.Call;
        if (face == null || now != place)
        {
            face.OrNull()?.Destroy();
            place = now;
            face = table == null ? Banner() : AtTable(now);
        }
        if (table != null)
        {
            face.Transform.Position = table.Transform.ToWorld(new(now.Middle, 0));
            face.Transform.LocalScale = table.Transform.LossyScale / Object.Transform.LossyScale;
        }
    }

    protected override void WhenDestroyed() => face.OrNull()?.Destroy();

    /// <summary>There a button leads to the seat, unless something lies over it, and a banner would only cover the title.</summary>
    bool IsInItsRoom =>
        OurSceneManager.GetActiveScene() is "InCompetition" or "InCompetitionNew"
        && PopupsScheduler.IsListEmpty()
        && !PopupsScheduler.IsPopupFromQueueOnScreen()
        && UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition?.competition_games?.Exists(game => IsTo(game.game_id))
            == true;

    bool IsTo(long? game) => Url.EndsWith($"/{game}", StringComparison.Ordinal);

    void Close() => Object.Destroy();

    /// <summary>Whoever has to leave a game for it is asked first, and may think better of it.</summary>
    void Follow()
    {
        if (OurSceneManager.loadingScene || PopupsScheduler.ContainsPopup(PunishableGamePopUp.Id))
            return;
        DeepLinking.GoTo(Url);
        if (!PopupsScheduler.ContainsPopup(PunishableGamePopUp.Id))
            Close();
    }

    SceneObject Banner()
    {
        var banner = new GenericButton("Call") { Icon = "trophy", Text = Message };
        Finish(banner, new(Toast.Width, Toast.Height), Theme.Space.TouchTarget, Theme.Space.BetweenTargets);
        IOSNotificationManager.Add(banner);
        return banner;
    }

    SceneObject AtTable(Area room)
    {
        var isNarrow = room.Width < 2 * room.Height;
        var button = isNarrow ? new Tile("Call", "trophy") { Spacing = 4 } : new GenericButton("Call") { Icon = "trophy" };
        button.Term = "notifications.my_competition";
        Finish(button, room.Size, CloseAtTable, margin: 0);
        if (isNarrow)
            (button.Padding, button.IconSize, button.Component.label!.Wraps) = (new(Theme.Space.Step), Theme.IconSize.Small, true);
        Object.Children.Add(button);
        return button;
    }

    /// <param name="margin">Round the button that closes it.</param>
    void Finish(GenericButton button, Vector2 size, float closeSize, float margin)
    {
        (button.Surface, button.Type, button.ShrinksTo) = (Theme.Buttons.Play, Theme.ButtonM, SmallestText);
        (button.Width, button.Height, button.Padding) = (size.X, size.Y, new(closeSize + 2 * margin, 0));
        button.Clicked.AddListener(Follow);
        var corner = new Vector2(I18n.IsCurrentLangRTL() ? 0 : 1, 1);
        var close = new IconButton("Close", "close")
        {
            Surface = Theme.Buttons.Play,
            Width = closeSize,
            Height = closeSize,
            IconSize = closeSize / 2,
            Clicked = { Close },
        };
        (close.Transform.AnchorMin, close.Transform.AnchorMax, close.Transform.Pivot) = (corner, corner, corner);
        close.Transform.AnchoredPosition = new(margin * (1 - 2 * corner.X), -margin);
        close.Components.Get<LayoutElement>()!.IgnoresLayout = true;
        button.Children.Add(close);
    }
}
