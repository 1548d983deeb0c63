using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What befalls a seat: it is skipped, has to draw, calls uno, or is caught at not having called.</summary>
sealed partial class UnoSeat : StateWidget
{
    /// <summary>How long it takes to be seen that somebody was skipped.</summary>
    public const float EffectLasts = 1.85f;

    const double Waits = 0.35,
        FadesIn = 0.2,
        Lasts = 1.1,
        FadesOut = 0.2,
        Grows = 0.2;
    const float Rise = 46,
        Tilt = 9;

    string effect = "";
    bool hasCalled;
    int penalty;

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:state",
        "change:gs:action_on",
        "change:gs:stacked_cards_value",
        "change:gs:uno",
        "change:gs:last_uno_challenge",
        "change:gs:hs:player_turn",
    ];

    /// <summary>The screen seat.</summary>
    public required int Index { get; init; }

    /// <summary>Over the picture: a mark for who is skipped or caught.</summary>
    public required Image Mark { get; init; }

    /// <summary>Above it: how many cards are to be drawn.</summary>
    public required TransparencyGroup Plus { get; init; }
    public required Label PlusText { get; init; }

    /// <summary>Stays with whoever has called uno.</summary>
    public required SceneObject Badge { get; init; }

    /// <summary>Says so aloud.</summary>
    public required SceneObject Call { get; init; }

    public required ParticleEmitter Sparks { get; init; }

    int Seat => GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(Index) : -1;

    string Effect => Seat >= 0 && GameStore.InState("in_hand") ? GameStore.ReadFromArray($"action_on.{Seat}", "").ToText() : "";

    int Penalty => Effect != "" ? UnoHelpers.Penalty : 0;

    bool HasCalled => Seat >= 0 && GameStore.InState("in_hand") && UnoHelpers.HasCalled(Seat);

    public override void Change()
    {
        var (now, due) = (Effect, Penalty);
        if (due != penalty)
            ShowPenalty(due);
        if ((now != effect || due != penalty) && now != "" && due == 0)
            ShowEffect(now, wasStacked: penalty > 0);
        (effect, penalty) = (now, due);
        if (HasCalled != hasCalled)
            ShowCall(HasCalled);
        if (
            GameStore.HasChanged("last_uno_challenge")
            && GameStore.Read("last_uno_challenge") is JArray { Count: 2 } caught
            && (int)caught[1] == Seat
        )
            Show("caught");
    }

    protected override void Restore()
    {
        foreach (var moving in new object[] { Mark, Plus, Plus.Transform, Call.Transform })
            Tweens.Kill(moving);
        (effect, penalty, hasCalled) = (Effect, Penalty, HasCalled);
        Mark.Color = Mark.Color.WithAlpha(0);
        Plus.Alpha = penalty > 0 ? 1 : 0;
        Plus.Transform.AnchoredPosition = PlusPlace;
        PlusText.Text = $"+{penalty}";
        Call.SetActive(false);
        Badge.SetActive(hasCalled);
    }

    /// <summary>Whoever has to draw is skipped as well.</summary>
    void ShowEffect(string name, bool wasStacked)
    {
        if (wasStacked)
            SoundManager.PlayGameSound("uno_hit", false, 0);
        else if (name.StartsWith("draw_", StringComparison.Ordinal))
        {
            RaisePlus("+" + name[^1]);
            Plus.FadeTo(0, FadesOut).After(Waits + Lasts);
        }
        Show("skip");
    }

    /// <summary>A penalty that may still be passed on stays to be seen until it is.</summary>
    void ShowPenalty(int due)
    {
        if (due > 0)
            RaisePlus($"+{due}");
        else
            Plus.FadeTo(0, FadesOut).After(Waits);
    }

    void RaisePlus(string text)
    {
        PlusText.Text = text;
        Tweens.Kill(Plus);
        Plus.Alpha = 0;
        Plus.Transform.AnchoredPosition = PlusPlace - new Vector2(0, Rise);
        Plus.Transform.AnchoredMoveTo(PlusPlace, Lasts / 2).After(Waits);
        Plus.FadeTo(1, FadesIn).After(Waits);
    }

    void Show(string mark)
    {
        Mark.Sprite = Resources.Load<Sprite>("Sprites/Uno/" + mark);
        Tweens.Kill(Mark);
        Mark.Color = Mark.Color.WithAlpha(0);
        Mark.FadeTo(1, FadesIn).After(Waits);
        Mark.FadeTo(0, FadesOut).After(Waits + FadesIn + Lasts);
        if (UnoHelpers.LastCard is { } last)
            Burst(last.Colour);
    }

    void ShowCall(bool isCalled)
    {
        hasCalled = isCalled;
        Badge.SetActive(isCalled);
        Call.SetActive(isCalled);
        if (!isCalled)
            return;
        Call.Transform.LocalScale = Vector3.Zero;
        Call.Transform.Angle = Tilt;
        Tweens
            .Sequence()
            .Append(Call.Transform.ScaleTo(1, Grows).Ease(Ease.OutBack))
            .Join(Call.Transform.LocalTurnTo(-Tilt, Grows / 2))
            .Append(Call.Transform.LocalTurnTo(0, Grows))
            .Interval(Lasts)
            .Append(Call.Transform.ScaleTo(0, Grows).Ease(Ease.InQuad));
        Burst(UnoHelpers.LastCard?.Colour ?? "red");
    }

    void Burst(string color)
    {
        var shades = UnoHelpers.ShadesOf(color);
        Sparks.ColorOverLife = [shades["bottom_color"], shades["top_color"], shades["top_color"].WithAlpha(0)];
        Sparks.Play();
    }
}
