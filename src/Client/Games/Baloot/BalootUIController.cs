using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Lets players say what they declare.</summary>
public sealed class BalootUIController : TableUIController
{
    /// <summary>From the middle of the projects, which lie where hints are, to what is said above them; and from there to the next line.</summary>
    const float AboveProjects = 110, NextLine = 96;

    public override IEnumerable<SceneObject> BuildHints() =>
    [
        Raised(PlayCardHint.BuildForButton("baloot.hint.projects", "BalootProjectsHint", static () => Baloot.MayDeclare), AboveProjects),
        Raised(PlayCardHint.Build(), AboveProjects + NextLine),
        PlayCardHint.BuildForButton("baloot.hint.siwa", "SiwaHint", static () => GameStore.gameModule?.CanSiwa() == true),
        PlayCardHint.BuildForButton("baloot.hint.qaid", "QaidHint", static () => GameStore.IsQoyodGame() && GameStore.gameModule is { } game && game.CanQaid() && !game.CanSiwa()),
    ];

    static SceneObject Raised(SceneObject hint, float by)
    {
        hint.Transform.AnchoredPosition += new Vector2(0, by);
        return hint;
    }

    /// <param name="cmd">["playSound", "baloot_projects", seat, sound, project]</param>
    public static void ShowBubble(JArray cmd)
    {
        if (cmd is [_, _, JValue { Type: JTokenType.Integer } seat, _, { } project, ..])
            SharedEvents.OnActionBubbleEmit.Raise(new() { content = Baloot.Word(project.ToText()), player = (int)seat });
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GameStore.OnCmdPlaySound.Add(ShowBubble);
    }

    protected override void WhenDestroyed() => GameStore.OnCmdPlaySound.Remove(ShowBubble);
}

/// <summary>What the buttons of Baloot's popups do.</summary>
public sealed class BalootInGameActions : InGameActions;
