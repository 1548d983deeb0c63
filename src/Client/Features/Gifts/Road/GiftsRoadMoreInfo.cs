using System.Globalization;
using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Template<Quorzel.SocialGifting.GiftsRoadMoreInfo>("SocialGifting/GiftsRoad/GiftsRoadMoreInfoPopup")]

namespace Quorzel.SocialGifting;

/// <summary>How one gets on along the gifts road, and for how long.</summary>
sealed class GiftsRoadMoreInfo : Component, ITemplate
{
    public required TimeChip TimeLeft { get; init; }

    public static SceneObject Build()
    {
        var parts = Parts(out var info);
        var panel = new PopupPanel("GiftsRoadMoreInfo", "gifts")
        {
            Components = { info },
            Children = { PopupPanel.Header("social_gifting.gifts_road.title") },
        };
        foreach (var part in parts)
            panel.Children.Add(part);
        return panel;
    }

    /// <summary>The same without a popup of its own.</summary>
    public static SceneObject[] Parts(out GiftsRoadMoreInfo info)
    {
        var road = GiftsRoadPlan.Road ?? new();
        info = new() { TimeLeft = new("TimeLeft") { Component = { inWholeDays = true } } };
        return
        [
            info.TimeLeft,
            PopupPanel.Line("Message", "social_gifting.gifts_road_more_info", Theme.Body2, Theme.Ivory),
            .. Rules(road),
            new DesignButton("LearnMore")
            {
                Term = "games.more_info",
                Style = Shared.UI.DesignSystem.Buttons.ButtonStyle.Outline,
                Size = Shared.UI.DesignSystem.Buttons.ButtonSize.Medium,
                Clicked = { LearnMore },
            },
        ];
    }

    /// <summary>What a gift counts for there.</summary>
    public static SceneObject[] Rules(GiftsRoadDetails road) =>
        [
            Rule(
                "Sending",
                "send",
                "social_gifting.gifts_road.sending_title",
                "social_gifting.gifts_road.sending_points",
                road.sending_points_multiplier
            ),
            Rule(
                "Receiving",
                "gifts",
                "social_gifting.gifts_road.receiving_title",
                "social_gifting.gifts_road.receiving_points",
                road.receiving_points_multiplier
            ),
        ];

    public void InitializeGiftsRoadInfo(GiftsRoadDetails road) => TimeLeft.Component.SetUntil(GiftsRoadPlan.SecondsLeft(road));

    static SceneObject Rule(string name, string icon, string title, string term, float multiplier)
    {
        var row = new ListRow(name)
        {
            Icon = icon,
            Term = title,
            DetailsTerm = term,
        };
        row.Details.Object.Get<LocalizedText>()!
            .SetParameter("POINTS", ((int)MathF.Floor(multiplier * 100)).ToString(CultureInfo.InvariantCulture));
        return row;
    }

    static void LearnMore() => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + I18n.TFixer("social_gifting.gifts_road.learn_more_url"), "");
}
