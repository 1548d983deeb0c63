using Quorzel.Interface;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>Ends the turn, and tells how many of its moves were made.</summary>
sealed class DealPassButton : StateWidget
{
    const float Width = 172,
        Height = 120,
        Swollen = 1.25f;
    const double Swells = 0.75;

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:hs:stacks",
        "change:gs:num_turns",
        "change:gs:max_turns",
        "change:gs:state",
        "change:gs:hand_state",
        "change:gs:hs:player_turn",
        "change:gs:in_action",
    ];

    public required GenericButton button { get; init; }
    public required Label count { get; init; }
    public required LocalizedText word { get; init; }

    /// <summary>Only somebody who plays can pass.</summary>
    static bool MayPass =>
        GameStore.InState("in_hand")
        && GameStore.IsMyTurn()
        && !GameStore.InActionState()
        && !(DealHand.Has(DealPlays.Jail) && DealHand.MovesLeft > 0);

    public static SceneObject Build()
    {
        var button = new PassTile
        {
            Width = Width,
            Height = Height,
            Term = "games.pass",
            Surface = Theme.Buttons.Grey,
            Type = Theme.ButtonM,
        };
        var count = Theme.ButtonM.Label(Theme.Ivory);
        button.Children.Add(new Words("Count", count));
        var pass = new DealPassButton
        {
            button = button,
            count = count,
            word = button.Object.GetInChildren<LocalizedText>()!,
        };
        button.Clicked.AddListener(pass.Press);
        return new SceneObject("PassPlace")
        {
            Transform = { AnchoredPosition = DealLayout.Pass },
            Components = { pass },
            Children = { button },
        };
    }

    public override void Change()
    {
        var isPlaying = GameStore.IAmPlaying() && GameStore.InState(["in_hand", "paused"]);
        button.Object.SetActive(isPlaying);
        if (!isPlaying)
            return;
        var most = DealHand.GetMaxTurns(GameStore.GetMyIndex());
        var made = MayPass ? Math.Min(DealHand.Moves, most) : 0;
        count.Text = $"{made}/{most}";
        button.Interactable = MayPass;
        word.Term = MayPass && made >= most ? "deal.done" : "games.pass";
        button.Surface = IsDue(made, most) ? Theme.Buttons.Green : Theme.Buttons.Grey;
        if (IsDue(made, most))
            Tweens.Sequence().Append(Transform.ScaleTo(Swollen, Swells)).Append(Transform.ScaleTo(1, Swells));
    }

    protected override void WhenDisabled()
    {
        Transform.LocalScale = System.Numerics.Vector3.One;
        base.WhenDisabled();
    }

    /// <summary>There is nothing else left to do.</summary>
    static bool IsDue(int made, int most) =>
        MayPass && GameStore.InHandState("in_hand") && (made >= most || GameStore.GetMyStack().Count == 0);

    void Press()
    {
        if (DealGameUI.Instance is not { IsWaiting: false } table)
            return;
        if (GameStore.GetMyStack().Count > DealRules.MostInHand)
            table.ShowBurnPopUp(forceBurn: false);
        else if (MayPass)
            DealMoves.Send(new() { ["action"] = "pass" });
    }

    sealed class PassTile() : GenericButton("Pass", new VerticalGroup { Padding = new(8), Spacing = 0 });
}
