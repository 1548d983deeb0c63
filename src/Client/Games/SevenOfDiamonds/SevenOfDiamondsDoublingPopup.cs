/*
 * Asks a player to raise what the hand counts or to pass. Build assembles it with the texts of the
 * first round; each time it is enabled, WhenEnabled rewrites title and button from the present
 * multiplier. A click goes through Answer, which sends the action and closes the popup without
 * waiting for a reply.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.SevenOfDiamondsDoublingPopup>("Prefabs/Popups/Games/SevenOfDiamondsPartner/DoublingPopup")]

namespace Quorzel;

/// <summary>Asks whether the hand is to count twice, or three times once somebody has doubled it.</summary>
sealed class SevenOfDiamondsDoublingPopup : Component, ITemplate
{
    const string FirstTitle = "svndiamond.doubling.title",
        Doubled = "svndiamond.double";

    public required GenericButton increase { get; init; }
    public required GenericButton pass { get; init; }

    public static SceneObject Build()
    {
        var increase = new GenericButton("Increase")
        {
            Surface = Theme.Buttons.Green,
            Type = Theme.ButtonM,
            Term = Doubled,
        };
        var pass = new GenericButton("Pass")
        {
            Surface = Theme.Buttons.Outline,
            Type = Theme.ButtonM,
            Term = "svndiamond.pass",
        };
        return QuestionPopup.Build(
            "DoublingPopup",
            FirstTitle,
            new SevenOfDiamondsDoublingPopup { increase = increase, pass = pass },
            TablePopup.Text("svndiamond.doubling.rule"),
            increase,
            pass
        );
    }

    public void Double() => Answer(SevenOfDiamondsActions.Double);

    public void Pass() => Answer(SevenOfDiamondsActions.PassOnDoubling);

    protected override void WhenCreated()
    {
        // Attached once at creation and not at each enabling, because the popup only goes inactive
        // after an answer; otherwise a second showing would send twice.
        increase.Clicked.AddListener(Double);
        pass.Clicked.AddListener(Pass);
    }

    protected override void WhenEnabled()
    {
        // At 1 nobody has raised yet and the button offers to double; at 2 it offers to treble,
        // under the second title.
        var isFirst = SevenOfDiamondsPartner.Multiplier == 1;
        Write(Object, "Title", isFirst ? FirstTitle : "svndiamond.doubling.title2");
        Write(increase, "Label", isFirst ? Doubled : "svndiamond.treble");
    }

    /// <summary>
    /// Finds the part by its name, so Title and Label must match the names used in the popup and
    /// the button.
    /// </summary>
    static void Write(SceneObject below, string name, string term) => below.Find(name)!.Get<LocalizedText>()!.Term = term;

    void Answer(Action send)
    {
        send();
        Object.SetActive(false);
    }
}
