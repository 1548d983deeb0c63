using Quorzel.Interface;

namespace Quorzel;

/// <summary>The contract of the hand, what it costs or brings, and whose kingdom it is.</summary>
sealed class KingdomUI : StateWidget
{
    const float Width = 250,
        Height = 220,
        PictureSize = 64,
        NameWidth = 220,
        SmallestPrice = 20;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:current_hand", "change:gs:dealer"];

    public required SceneObject icon { get; init; }
    public required TextLabel text { get; init; }
    public required LocalizedText price { get; init; }
    public required TextLabel owner { get; init; }

    public static SceneObject Build()
    {
        var picture = new Artwork(null, PictureSize);
        Words text = new("KingdomText", Theme.ButtonS, Theme.Ivory),
            price = new("Price", Theme.Caption2, Theme.BrassLight),
            owner = new("KingdomOwner", Theme.Caption2, Theme.Mist);
        (price.Label.LargestSize, price.Label.SmallestSize) = (Theme.Caption2.Size, SmallestPrice);
        return new ContractPanel(
            "Kingdom",
            new KingdomUI
            {
                icon = picture,
                text = text.Label,
                price = price.Component,
                owner = owner.Label,
            }
        )
        {
            Transform = { AnchoredPosition = TableLayout.Current.Sign, Size = new(Width, Height) },
            Children =
            {
                new Column("Lines", alignment: Alignment.MiddleCenter) { ExpandsWidth = true, Children = { picture, text, price, owner } },
            },
        };
    }

    public override void Change()
    {
        var dealer = (int)GameStore.Read("dealer", 0);
        var contract = GameStore.gameModule?.GetHandName() ?? "";
        var isChosen = contract is not ("" or Trix.NoContract);
        var isShown = isChosen || (contract == Trix.NoContract && !GameStore.InState("new_game") && dealer >= 0);
        Object.Get<RoundedImage>()!.Enabled = isShown;
        icon.SetActive(isShown);
        text.Object.SetActive(isShown);
        owner.Object.SetActive(isShown);
        price.Object.SetActive(isChosen);
        if (!isShown)
            return;
        // Until it is chosen, the kingdom alone is known.
        if (isChosen)
        {
            HandPictures.Show(icon.Get<Image>()!, contract);
            price.Term = "trix.price." + contract.ToLowerInvariant();
        }
        else
        {
            icon.Get<Image>()!.Sprite = Resources.Load<Sprite>("Marks/kingdom");
        }
        text.Text = isChosen ? GameStore.gameModule!.PlayerHandInfo(dealer)?["hand_info"].ToText() ?? "" : I18n.T("trix.kingdom");
        RunTimeTextFixer.FixShortened(owner, GameStore.GetPlayer(dealer)?["login"].ToText() ?? "", NameWidth);
    }
}
