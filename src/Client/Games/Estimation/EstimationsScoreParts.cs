using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Which round it is, what it counts, and how far the estimates are from all tricks.</summary>
sealed class EstimationsScoreParts : StateWidget
{
    const float Width = 250,
        Height = 84;
    const int UsualRounds = 18;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:round", "change:gs:multiplier", "change:gs:total_risk", "change:gs:hs:player_turn"];

    public required Label roundsText { get; init; }
    public required Label estimationMultiplier_Text { get; init; }
    public required Label estimationRisk_Text { get; init; }

    public static SceneObject Build()
    {
        var (rounds, multiplier, risk) = (
            Theme.ButtonS.Label(Theme.Ivory),
            Theme.ButtonS.Label(Theme.BrassLight),
            Theme.ButtonS.Label(Theme.Ivory)
        );
        var panel = new Row("Round", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = TableLayout.Current.Sign, Size = new(Width, Height) },
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new EstimationsScoreParts
                {
                    roundsText = rounds,
                    estimationMultiplier_Text = multiplier,
                    estimationRisk_Text = risk,
                },
            },
        };
        foreach (var (name, label) in new[] { ("Rounds", rounds), ("Multiplier", multiplier), ("Risk", risk) })
        {
            label.Wraps = false;
            panel.Children.Add(new Words(name, label));
        }
        return panel;
    }

    /// <summary>How the estimates of a round differ from all tricks.</summary>
    public static string Signed(int risk) => risk.ToString("+0;-0;0", CultureInfo.InvariantCulture);

    public override void Change()
    {
        var (multiplier, risk, last) = (
            (int)GameStore.Read("multiplier", 1),
            (int)GameStore.Read("total_risk", 0),
            (int)GameStore.Read("num_rounds", UsualRounds)
        );
        roundsText.Text = string.Create(CultureInfo.InvariantCulture, $"{GameStore.GetCurrentRound()}/{last}");
        estimationMultiplier_Text.Object.SetActive(multiplier > 1);
        estimationMultiplier_Text.Text = string.Create(CultureInfo.InvariantCulture, $"x{multiplier}");
        estimationRisk_Text.Object.SetActive(risk != 0);
        estimationRisk_Text.Text = Signed(risk);
        estimationRisk_Text.Color = risk < 0 ? DesignConsts.RED_TEXT : DesignConsts.GREEN_TEXT;
    }
}
