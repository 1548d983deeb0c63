using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>The desktop's shop, which says that it is for practice: nothing costs money. The stand-in server keeps its books.</summary>
sealed class PracticeShop : IPlatformShop
{
    public void Find(IReadOnlyCollection<InAppStoreIdentifier> products, Action<IReadOnlyList<ShopProduct>, string?> done) =>
        QuorzelAPI.Ask(
            "get",
            "stand_in/products",
            new() { ["ids"] = new JArray(products.Select(static product => product.identifier)) },
            answer =>
            {
                if (answer["products"] is JArray known)
                    done([.. known.Select(Read)], null);
                else
                    done([], IPlatformShop.Unavailable);
            },
            () => done([], IPlatformShop.Unavailable),
            isSilent: true
        );

    public void Buy(ShopProduct product, ShopProduct? replaced, string note, Action<ShopPurchase?, string?> done) =>
        PopupsScheduler.Show(new Question(product, replaced, isAgreed =>
            {
                if (!isAgreed)
                    done(null, null);
                else
                    QuorzelAPI.Ask(
                        "post",
                        "stand_in/purchases",
                        new() { ["product_id"] = product.Id, ["note"] = note },
                        answer => done(ReadPurchase(answer), null),
                        () => done(null, "Unknown"),
                        isSilent: true
                    );
            }));

    public void FindUnconfirmed(Action<IReadOnlyList<ShopPurchase>> done) =>
        QuorzelAPI.Ask(
            "get",
            "stand_in/purchases",
            onSuccess: answer => done([.. (answer["purchases"] as JArray ?? []).Select(ReadPurchase)]),
            isSilent: true
        );

    public void Confirm(ShopPurchase purchase) =>
        QuorzelAPI.Ask("post", $"stand_in/purchases/{purchase.TransactionId}/confirm", isSilent: true);

    static ShopProduct Read(JToken product) =>
        new(
            product["id"].ToText(),
            ReadType(product),
            product["title"].ToText(),
            product["price_text"].ToText(),
            (decimal?)product["price"] ?? 0,
            product["currency"].ToText()
        );

    static ProductType ReadType(JToken sold) => sold["type"].ToText() == "subscription" ? ProductType.Subscription : ProductType.Consumable;

    static ShopPurchase ReadPurchase(JToken purchase) =>
        new()
        {
            TransactionId = purchase["transaction_id"].ToText(),
            ProductId = purchase["product_id"].ToText(),
            Type = ReadType(purchase),
            Receipt = purchase["receipt"].ToText(),
            Note = purchase["note"].ToText(),
        };

    /// <summary>However it is closed, it answers once.</summary>
    sealed class Question : BasePopup
    {
        readonly Action<bool> answer;
        bool isAgreed;

        public Question(ShopProduct product, ShopProduct? replaced, Action<bool> answer)
            : base("practice_shop")
        {
            this.answer = answer;
            Header = I18n.T("practice_shop.title");
            Message = I18n.T(
                replaced is null ? "practice_shop.question" : "practice_shop.question_of_change",
                new Dictionary<string, string>
                {
                    ["PRODUCT"] = product.Title,
                    ["PRICE"] = product.PriceText,
                    ["REPLACED"] = replaced?.Title ?? "",
                }
            );
            Spends = true;
            Buttons =
            [
                new() { Title = I18n.T("practice_shop.buy"), Callback = Agree },
                new() { Title = I18n.T("cancel"), Callback = () => PopupsScheduler.Dismiss(ID) },
            ];
        }

        public override void OnDismiss()
        {
            base.OnDismiss();
            answer(isAgreed);
        }

        void Agree()
        {
            isAgreed = true;
            PopupsScheduler.Dismiss(ID);
        }
    }
}
