
namespace Quorzel.Collectables;


/// <summary>What the collectables screens ask of the server.</summary>
public static partial class CollectablesActions
{
    public static void PurchaseCollectableOffer(CollectableOffer offer, Action<CollectableOffer>? onSuccess) => NotYet.Say("Buying with collectables");

    public static void AdvanceItemCollectionLevel(int itemCollectionLevelId) => NotYet.Say("Advancing a collection");
}
