namespace Quorzel;

/// <summary>Shows the bottom seat as players or as watchers see it, and the stacks that go with that. Games add what else depends on it.</summary>
public abstract class TableUIController : StateWidget
{
    const float HintWidth = 860;

    bool? isPlaying;

    /// <summary>Watchers who sit down get a whole new state.</summary>
    protected override string[] events { get; } = ["change:gs"];

    /// <summary>The seat as watchers see it, and as its player does.</summary>
    public SceneObject? player0 { get; set; }
    public SceneObject? player0Playing { get; set; }

    /// <summary>Only there at tables where players talk.</summary>
    public SceneObject? myPlayerVoiceUI { get; set; }
    public StacksController? stacksController { get; set; }

    public static void SetActive(SceneObject? obj, bool active) => obj.OrNull()?.SetActive(active);

    /// <summary>What newcomers are told about the cards in their hand.</summary>
    public virtual IEnumerable<SceneObject> BuildHints() =>
        [
            GameStore.gameModule is { FirstHint: not "" and var term }
                ? PlayCardHint.Build(term, term, width: HintWidth)
                : PlayCardHint.Build(),
        ];

    public override void Change()
    {
        if (isPlaying == GameStore.IAmPlaying())
            return;
        isPlaying = GameStore.IAmPlaying();
        SetActive(player0, isPlaying == false);
        SetActive(player0Playing, isPlaying == true);
        stacksController.OrNull()?.EnableStacks();
    }

    protected override void Restore()
    {
        isPlaying = null;
        base.Restore();
    }

    protected override void WhenCreated()
    {
        if (!GameStore.IsVoiceGame())
            SetActive(myPlayerVoiceUI, false);
    }
}
