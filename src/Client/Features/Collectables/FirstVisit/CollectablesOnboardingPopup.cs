using Quorzel.Collectables.Helpers;
using Quorzel.Interface;

[assembly: Template<Quorzel.Collectables.CollectablesOnboardingPopup>("Prefabs/Popups/Collectables/CollectablesOnboardingPopup")]

namespace Quorzel.Collectables;

/// <summary>A playing card of each rarity. Nothing opens it yet.</summary>
sealed class CollectablesOnboardingPopup : Component, ITemplate
{
    const float CardWidth = 180;

    static readonly (string? Type, string? Rarity, string? Value)[] samples =
    [
        ("joker", "legendary", "red"),
        ("clubs", "epic", "A"),
        ("hearts", "rare", "Q"),
        ("hearts", "common", "2"),
    ];

    readonly CardPicture[] cards = Array.ConvertAll(samples, static _ => new CardPicture(CardWidth));

    public static SceneObject Build()
    {
        var popup = new CollectablesOnboardingPopup();
        var row = new Row("Cards", Theme.Space.BetweenTargets, Alignment.MiddleCenter);
        foreach (var card in popup.cards)
            row.Children.Add(card);
        return new PopupPanel("CollectablesOnboarding", "packs")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("collectables.tutorial.collection"),
                row,
                PopupPanel.Line("About", "collectables.tutorial.about", Theme.Body1, Theme.Ivory),
            },
        };
    }

    protected override void WhenStarted()
    {
        var found = CollectablesHelper
            .GetAllCollectables()
            .Where(static card =>
                card.collectable_details is { } details && samples.Contains((details.type, details.rarity, details.value))
            )
            .Take(cards.Length)
            .ToList();
        if (found.Count != cards.Length)
        {
            Log.Warning($"Not rendering cards because ({found.Count})/({cards.Length}) are available");
            return;
        }
        foreach (var (place, card) in cards.Zip(found))
            place.Show(card);
    }
}
