using System.Globalization;
using Quorzel.Collectables;

namespace Quorzel.Shared.UI.Popups.Core;

public sealed class AdvanceConfirmationPopupParameters
{
    public int SilverTokens { get; set; }
    public int CollectablesCount { get; set; }

    /// <summary>The collection to advance; none buys the <see cref="Offer"/>.</summary>
    public int? CollectionId { get; set; }
    public CollectableOffer? Offer { get; set; }
    public Action<CollectableOffer>? Callback { get; set; }
}

/// <summary>Asks before silver tokens and collectables are spent.</summary>
public sealed partial class AdvanceConfirmationPopup : PopupRenderer<AdvanceConfirmationPopupParameters>
{
    public Label? silverTokensText,
        collectableText;
    public QuorzelGenericButton? confirmButton;
    public SceneObject? silverTokensObj,
        cardsObj,
        plusObj;

    public override void OnPopupLoaded(AdvanceConfirmationPopupParameters parameters)
    {
        Show(silverTokensObj!, silverTokensText!, parameters.SilverTokens);
        Show(cardsObj!, collectableText!, parameters.CollectablesCount);
        plusObj!.SetActive(parameters is { SilverTokens: not 0, CollectablesCount: not 0 });
        confirmButton!.OnClickAction(() =>
        {
            PopupsScheduler.Dismiss();
            if (parameters.CollectionId is { } collection)
                CollectablesActions.AdvanceItemCollectionLevel(collection);
            else
                CollectablesActions.PurchaseCollectableOffer(parameters.Offer!, parameters.Callback);
        });
    }

    static void Show(SceneObject part, Label label, int amount)
    {
        part.SetActive(amount != 0);
        label.Text = amount == 0 ? "" : amount.ToString(CultureInfo.InvariantCulture);
    }
}
