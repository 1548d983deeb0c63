using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>
/// Tells of a blow: the player has taken the card that was just played. The other has a few seconds to hit back before
/// play goes on by itself.
/// </summary>
sealed class Darba : StateWidget
{
    const int Nobody = -1,
        Countdown = 3,
        AboveCards = 1000;
    const float FromPicture = 124,
        BelowPicture = 104,
        Told = 1.05f;

    static readonly (string Name, int Points)[] kinds = [("darba", 1), ("khamsa", 5), ("ashra", 10)];

    protected override string[] events { get; } = ["change:gs", "change:gs:darba", "change:gs:last_darba"];

    /// <summary>Whose blow is being told.</summary>
    int lastDarba = Nobody;

    Routine? countdown,
        telling;

    public required Label Text { get; init; }

    public required SceneObject Sign { get; init; }

    /// <summary>
    /// Beside the player's picture, on the side that tells no turn. Below it where his name stands on the other side, and
    /// towards the hand where he sits beside it.
    /// </summary>
    public static SceneObject Build()
    {
        var seat = TableLayout.Current.Seats[0];
        var side = TableLayout.AfterReading * (seat.IsBesideHand ? -1 : 1);
        var text = Theme.Title1.Label(Theme.Ivory);
        text.Wraps = false;
        var sign = new SceneObject("Sign")
        {
            ActiveSelf = false,
            Transform = { Pivot = seat.HasPlateBeside ? new(0.5f) : new(side > 0 ? 1 : 0, 0.5f) },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
                Theme.Buttons.Red.Image(Corners.Pill),
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(Theme.Space.Inside, 14) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new Words("Text", text) },
        };
        var place = seat.Middle - (seat.HasPlateBeside ? new(0, BelowPicture) : new Vector2(FromPicture * side, 0));
        return new SceneObject("Darba")
        {
            Transform = { LocalPosition = CardTable.At(place), LocalScale = new(1 / TableLayout.UnitsInWorld) },
            Components =
            {
                new Darba { Text = text, Sign = sign },
            },
            Children = { sign },
        };
    }

    public override void Change()
    {
        var blow = GameStore.Read("darba") as JArray ?? GameStore.Read("last_darba") as JArray;
        var seat = blow is null ? Nobody : (int)blow[0];
        if (seat == lastDarba)
            return;
        countdown?.Stop();
        lastDarba = seat;
        if (blow is null)
            return;
        if (seat == GameStore.GetMyIndex() || !GameStore.IAmPlaying())
            PlayDarba((int)blow[2]);
        else
            countdown = StartRoutine(Pass((int)blow[2]));
    }

    protected override void Restore()
    {
        lastDarba = Nobody;
        base.Restore();
    }

    IEnumerator<Wait> Pass(int kind)
    {
        PlayDarba(kind);
        for (var left = Countdown; left > 0; left--)
        {
            yield return Wait.Seconds(1);
            Tell("counter", left.ToString(CultureInfo.InvariantCulture));
        }
        yield return Wait.Seconds(1);
        GameStore.UpdateGameState(new JObject { ["action"] = "pass", ["source"] = GameStore.Source });
    }

    void PlayDarba(int kind) => Tell(kinds[kind].Name, $"{I18n.TFixer("games.ronda." + kinds[kind].Name)} (+{kinds[kind].Points})");

    void Tell(string sound, string text)
    {
        GameStore.gameModule?.PlayGameSound(sound, false, 0);
        Text.Text = I18n.Ours(text);
        telling?.Stop();
        telling = StartRoutine(Show());
    }

    IEnumerator<Wait> Show()
    {
        Sign.SetActive(true);
        yield return Wait.Seconds(Told);
        Sign.SetActive(false);
    }
}
