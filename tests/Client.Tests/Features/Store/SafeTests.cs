using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

namespace Quorzel.Client.Tests.Store;

public sealed class SafeTests : PlayerAtHome
{
    [Fact]
    public void The_safe_is_emptied_into_the_balance_and_rests_then()
    {
        Host.Frames();
        var before = SignedIn.User!.game_tokens;
        Host.Until(
            () =>
                Scenes.Find("PiggyBankTile") is { IsActive: true } tile
                && Purchaser.Instance.PurchasingIsAvailable()
                && tile.GetAllInChildren<Label>().Any(static label => label.Text == "3,200"),
            "the safe"
        );
        Host.Click("PiggyBankTile");
        Host.Until(() => Scenes.FindAll<TokensSafePopup>().SingleOrDefault()?.purchaseButton.Interactable == true, "the price");
        Host.Click("OpenSafe");
        Host.Until(() => PopupsScheduler.ContainsPopup("practice_shop"), "the shop");
        Host.Seconds(0.5);
        Host.Click(
            Scenes
                .FindAll<RichLabel>()
                .First(static label => label.Object.IsActive && label.Text == "Buy")
                .Object.GetInParents<Button>()!
                .Object
        );
        Host.Until(() => SignedIn.User!.game_tokens == before + 3_200, "the tokens");
        Host.Until(() => SignedIn.Settings!.safe is { tokens: 0 } safe && safe.next_allowed_purchase > Time.UtcNow, "its rest");
        Host.Until(() => !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"), "the end of waiting");
    }

    [Fact]
    public void One_that_can_be_opened_shakes_when_home_comes_into_sight()
    {
        static SceneObject? Safe() => Scenes.Find("PiggyBankTile") is { IsActive: true } tile ? tile.FindDeepChild("Safe") : null;
        Host.Until(() => Purchaser.Instance.PurchasingIsAvailable() && Safe() is { Transform.Angle: 0 }, "the safe at rest");
        OurSceneManager.GoToScene("Store");
        Host.Until(() => Safe() is null, "the store");
        OurSceneManager.GoToHome();
        Host.Until(() => Safe() is { } safe && safe.Transform.Angle != 0, "its call");
        Host.Until(() => Safe() is { Transform.Angle: 0 }, "its rest");
    }

    [Fact]
    public void What_comes_into_the_safe_is_told_and_what_goes_is_not()
    {
        Host.Until(() => Purchaser.Instance.PurchasingIsAvailable(), "the shop");
        Host.Until(() => OurWebSocket.Instance is { IsOpen: true }, "the socket");
        Server.Control.Push(new JArray("updateSafeUser", new JObject { ["tokens"] = "100" }));
        Host.Until(() => SignedIn.Settings!.safe!.tokens == 100, "less");
        Assert.Empty(Scenes.FindAll<TokensSafeToast>());
        Server.Control.Push(new JArray("updateSafeUser", new JObject { ["tokens"] = "250" }));
        Host.Until(() => Scenes.FindAll<TokensSafeToast>().SingleOrDefault()?.value.Text == "250", "the toast");
        Host.Until(() => !Scenes.FindAll<TokensSafeToast>().Any(), "its end", 20);
    }
}
