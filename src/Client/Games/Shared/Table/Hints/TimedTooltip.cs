using Quorzel.Interface;
using Quorzel.NewEdge.GameState;

namespace Quorzel;

/// <summary>A hint that is shown once in a player's life: some time after its moment has come, when it is its <see cref="HintTurn"/>, and for a while.</summary>
public class TimedTooltip : EngineStateBehaviour
{
    const int Seen = 1;

    /// <summary>In seconds. What went away sooner was not read, and comes again.</summary>
    const float Reading = 3;

    float timer;

    public required TooltipAnimator animator { get; init; }

    /// <summary>In seconds.</summary>
    public float delayToShow { get; init; } = 30;

    public float lifetime { get; init; } = 10;

    /// <summary>The key under which the device remembers that it was seen.</summary>
    public required string saveKey { get; init; }

    /// <summary>Its moment is the start of the table, and not that partners are found.</summary>
    public bool dontWaitForPartner { get; init; }

    public bool isWaiting { get; private set; }

    public bool isShowing { get; private set; }

    /// <summary>It says what can be done now.</summary>
    protected virtual bool IsDue => true;

    bool HasBeenRead => timer <= 0 || lifetime - timer >= Reading;

    [KeyChangeEvent("change:gs:partner_with", Behavior = TriggerBehaviour.NextFrame)]
    public void OnAcceptPartner()
    {
        if (!dontWaitForPartner)
            Begin();
    }

    protected void Begin()
    {
        if (isShowing || isWaiting || StorageHelper.ES3_Load(saveKey, 0) == Seen)
            return;
        (isWaiting, timer) = (true, delayToShow);
    }

    /// <summary>The player needs it no longer.</summary>
    protected void End()
    {
        isWaiting = false;
        if (!isShowing)
            return;
        isShowing = false;
        if (HasBeenRead)
            StorageHelper.ES3_Save(saveKey, Seen);
        Hide();
    }

    protected void Show()
    {
        (isWaiting, isShowing, timer) = (false, true, lifetime);
        HintTurn.Begin(this);
        animator.mainPivotedRect.AnchoredPosition = default;
        ClearPlace.Find(animator.mainPivotedRect);
        animator.Show();
    }

    void Hide()
    {
        HintTurn.End(this);
        animator.Hide();
    }

    protected override void WhenStarted()
    {
        if (dontWaitForPartner)
            Begin();
    }

    protected override void Step()
    {
        if (isShowing && HintTurn.IsPressed)
            End();
        if (!isWaiting && !isShowing)
            return;
        if (!HintTurn.IsFor(this) || !IsDue)
        {
            if (isShowing)
            {
                (isWaiting, isShowing, timer) = (true, false, delayToShow);
                Hide();
            }
            return;
        }
        timer -= Time.Delta;
        if (timer > 0)
            return;
        if (isShowing)
            End();
        else
            Show();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        HintTurn.End(this);
    }
}
