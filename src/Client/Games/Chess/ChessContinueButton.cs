[assembly: Quorzel.TableButton<Quorzel.ChessContinueButton>(Quorzel.ButtonGroup.Game, order: 80)]

namespace Quorzel;

/// <summary>Leads from the board of a game that is over to its summary. It moves now and then, so as not to be forgotten.</summary>
sealed class ChessContinueButton : TableButton
{
    const int Wiggles = 400;
    const float Range = 10;
    const double StepSeconds = 0.1, BetweenWiggles = 5;

    static readonly PerRun<Action?> next = new(() => null);

    public override string Icon => "next";

    public override string Term => "continue";

    public override bool IsOffered => next.Value is not null && GameStore.IsChess() && GameStore.InState("after_hands");

    /// <param name="goOn">What the button does, once.</param>
    public static void Offer(Action goOn)
    {
        next.Value = goOn;
        GameEventManager.TriggerEvent("change:buttons");
    }

    public override void ButtonClicked()
    {
        var goOn = next.Value;
        next.Value = null;
        goOn?.Invoke();
        GameEventManager.TriggerEvent("change:buttons");
    }

    protected override void WhenEnabled() => StartRoutine(Wiggle());

    IEnumerator<Wait> Wiggle()
    {
        for (var count = 0; count < Wiggles; count++)
        {
            var turns = Tweens.Sequence();
            foreach (var angle in new[] { Range, -Range, Range, -Range, 0 })
                turns.Append(Transform.LocalTurnTo(angle, StepSeconds));
            yield return Wait.Seconds(BetweenWiggles);
        }
    }
}
