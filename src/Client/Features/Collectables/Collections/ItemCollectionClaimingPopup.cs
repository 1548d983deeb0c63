using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Collectables.ItemCollectionClaimingPopup>("Prefabs/Popups/QuorzelItemClaimingPopup")]

namespace Quorzel.Collectables;

/// <summary>Presents the item of a level that the player has just paid for. A tap sends it to his picture.</summary>
sealed class ItemCollectionClaimingPopup : PopupRenderer<ItemCollectionClaimingPopupParameters>, ITemplate
{
    const float ItemSize = 620,
        Above = 120;
    const double ShineTakes = 0.35;

    Image background = null!;
    ItemImageContainer itemImage = null!;
    CardBurst revealEffect = null!;
    Label itemName = null!,
        title = null!,
        tapToContinue = null!;
    PlayerPicture avatar = null!;
    Button continueButton = null!;
    Action? dismissAction;
    int item;

    public static SceneObject Build()
    {
        var rays = new Image { KeepsProportions = true, TakesRays = false };
        var popup = new ItemCollectionClaimingPopup
        {
            background = new() { Color = Theme.Night.WithAlpha(0) },
            itemImage = new(),
            revealEffect = new() { Image = rays },
            itemName = Theme.Display2.Label(Theme.Ivory),
            title = Theme.Headline1.Label(Theme.BrassLight),
            tapToContinue = Theme.Body1.Label(Theme.Mist),
            avatar = new(180),
            continueButton = new() { Tints = Tints.None },
        };
        popup.itemImage.Transform.Size = new(ItemSize);
        popup.itemImage.Transform.AnchoredPosition = new(0, Above);
        popup.itemImage.Transform.LocalScale = default;
        popup.avatar.Transform.AnchorMin = popup.avatar.Transform.AnchorMax = new(0.5f, 0);
        popup.avatar.Transform.AnchoredPosition = new(0, 180);
        popup.avatar.Transform.LocalScale = default;
        var screen = new SceneObject("ItemClaiming")
        {
            Components = { popup.background, popup.continueButton, popup },
            Children =
            {
                new SceneObject("Burst")
                {
                    ActiveSelf = false,
                    Transform = { Size = new(CardBurst.Size), AnchoredPosition = new(0, Above) },
                    Components = { rays, popup.revealEffect },
                },
                popup.itemImage,
                Line("Title", popup.title, Above + ItemSize / 2 + 90),
                Line("Name", popup.itemName, Above - ItemSize / 2 - 80),
                Line("Tap", popup.tapToContinue, Above - ItemSize / 2 - 190),
                popup.avatar,
            },
        };
        screen.Transform.Fill();
        return screen;
    }

    public override void OnPopupLoaded(ItemCollectionClaimingPopupParameters parameters)
    {
        (dismissAction, item) = (parameters.DismissAction, parameters.Item?.id ?? 0);
        background.FadeTo(0.94f, 0.2);
        if (SignedIn.User is { } user)
            avatar.Component.SetUser(user);
        title.Text = I18n.T("collectables.claim_moment");
        itemName.Text = I18n.T(parameters.CollectionName ?? "");
        itemName.Color = CollectablesHelper.ToTextColor(parameters.Rarity).WithAlpha(0);
        tapToContinue.Text = I18n.T("collectables.claim_continue");
        ItemsHelpers.GetItem(parameters.Item, found =>
        {
            if (this == null)
                return;
            if (found is not null)
                itemImage.Render(found);
            Animate(parameters.Rarity);
        });
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    void Animate(string? rarity)
    {
        SoundManager.PlaySound("Collectables/claim_reveal");
        var place = itemImage.Transform;
        place.ScaleTo(1, 0.5).Ease(Ease.OutBack).After(0.1).OnStart(() => revealEffect.Show(rarity));
        Tweens
            .Sequence()
            .Interval(0.2)
            .Append(place.LocalTurnTo(3, 0.3))
            .Append(place.LocalTurnTo(-2, 0.1))
            .Append(place.LocalTurnTo(0, 0.16))
            .OnComplete(() =>
            {
                Shine(CollectablesHelper.ToTextColor(rarity));
                foreach (var line in (Label[])[title, tapToContinue, itemName])
                    line.FadeTo(1, 0.25);
                continueButton.Clicked = new();
                continueButton.Clicked.AddListener(FlyOut);
            });
    }

    void Shine(SKColor colour)
    {
        foreach (var image in itemImage.Object.GetAllInChildren<Image>())
        {
            image.Material.SetColor(Material.ShineColor, colour);
            image.Material.SetFloat(Material.ShineLocation, 1);
            image.Material.FloatTo(Material.ShineLocation, 0, ShineTakes);
        }
    }

    void FlyOut()
    {
        continueButton.Clicked = new();
        avatar.Transform.ScaleTo(1, 0.1);
        SoundManager.PlaySound("Collectables/claim_move");
        itemImage.Transform.MoveTo(avatar.Transform.Position, 0.45);
        itemImage.Transform.ScaleTo(0, 0.45).OnComplete(() => CallLater(Dismiss, 0.35));
    }

    void Dismiss() => PopupsScheduler.Dismiss($"item_collection_claiming_popup_{item}");

    static SceneObject Line(string name, Label label, float y)
    {
        label.Color = label.Color.WithAlpha(0);
        return new(name)
        {
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, 100), AnchoredPosition = new(0, y) },
            Components = { label },
        };
    }
}
