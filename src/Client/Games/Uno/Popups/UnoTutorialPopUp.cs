using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.UnoTutorialPopUp>("Prefabs/Popups/Games/Uno/UnoTutorialPopUp")]

namespace Quorzel;

/// <summary>Two hints for the first table, one after the other: how to call uno, and what to do when somebody forgets it.</summary>
sealed class UnoTutorialPopUp : Component, IClickHandler, ITemplate
{
    const float Above = 84,
        FromMiddle = 500;

    static readonly (string Button, string Term)[] steps =
    [
        ("UnoButton", "ingame.uno.tutorial_uno"),
        ("ChallengeButton", "ingame.uno.tutorial_challenge"),
    ];

    /// <summary>In seconds, for each of them.</summary>
    const float Stays = 8;

    int currentStep;
    float shownFor;

    public required Label message { get; init; }

    /// <summary>Points at the button.</summary>
    public required Transform toolTip { get; init; }
    public required Transform content { get; init; }

    /// <summary>A press there goes on. It leaves the piles, the calls and the hand free: whoever plays meanwhile must not be held up.</summary>
    public required Transform ground { get; init; }

    public static SceneObject Build()
    {
        var message = Bubble.Label();
        var (paper, tip) = (Bubble.Paper("Bubble", message), Bubble.Tip(TooltipDir.TooltipTop));
        // It begins at the edge of the screen, where the buttons are.
        paper.Transform.Pivot = new(TableLayout.AfterReading > 0 ? 0 : 1, 0);
        var ground = new SceneObject("Ground") { Components = { new Image { Color = SKColors.Transparent } } };
        var popup = new SceneObject("UnoTutorialPopUp")
        {
            Components =
            {
                new UnoTutorialPopUp
                {
                    message = message,
                    toolTip = tip.Transform,
                    content = paper.Transform,
                    ground = ground.Transform,
                },
            },
            Children = { ground, paper, tip },
        };
        popup.Transform.Fill();
        (ground.Transform.AnchorMin, ground.Transform.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
        ground.Transform.OffsetMax = new(0, UnoTable.Deck.Y - CardButton.HeightOf(UnoTable.CardWidth) / 2);
        return popup;
    }

    void IClickHandler.OnPointerClick(PointerEvent pointer) => GoOn();

    protected override void Step()
    {
        shownFor += Time.Delta;
        // That button lies below the hints.
        if (PenaltyButton.IsNeeded)
            Close();
        else if (shownFor >= Stays)
            GoOn();
    }

    void GoOn()
    {
        if (currentStep + 1 < steps.Length)
            ShowStep(currentStep + 1);
        else
            Close();
    }

    void Close() => Object.SetActive(false);

    protected override void WhenEnabled()
    {
        HintTurn.Begin(this);
        ShowStep(0);
    }

    protected override void WhenDisabled() => HintTurn.End(this);

    void ShowStep(int step)
    {
        (currentStep, shownFor) = (step, 0);
        var (button, term) = steps[step];
        message.Text = I18n.T(term);
        var place = Transform.ToLocal(Scenes.Find(button)?.Transform.Position ?? default) + new Vector3(0, Above, 0);
        ground.OffsetMin = new(0, place.Y);
        toolTip.LocalPosition = place;
        // Beside a wide table's second button it begins further on.
        var start = MathF.Max(-FromMiddle, place.X * TableLayout.AfterReading - 220);
        content.LocalPosition = place with { X = start * TableLayout.AfterReading };
    }
}
