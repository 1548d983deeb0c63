using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A player's money. Only its sum is seen; a press shows the cards.</summary>
sealed class DealBankStacker : DealStore
{
    const float IconSize = 64,
        SmallIcon = 32,
        Swollen = 1.25f;
    const string Purse = "Sprites/Deal/bank";
    const float BesidePlate = 200;
    const double Swells = 0.12;

    public required Label moneyText { get; init; }
    public required Image Icon { get; init; }

    /// <summary>All that is seen of it.</summary>
    public required SceneObject View { get; init; }

    /// <summary>What lies in the bank, in millions.</summary>
    public int MoneySum { get; private set; }

    protected override string Kind => "bank";

    /// <summary>The player's own, on which cards are dropped.</summary>
    /// <param name="view">What is seen of it.</param>
    public static SceneObject BuildOwn(out SceneObject view)
    {
        var place = DealLayout.Bank;
        var (text, icon) = (Theme.Headline2.Label(Theme.BrassLight), new Artwork(Purse, IconSize));
        var button = new Button();
        view = new Row("Bank0", 16, Alignment.MiddleCenter)
        {
            Padding = new(16, 8),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                },
                button,
            },
            Children =
            {
                new Column("Text", alignment: Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new Words("Name", Theme.Caption1, Theme.Mist) { Term = "deal.bank" },
                        new Words("Sum", text),
                    },
                },
                icon,
            },
        };
        place.ApplyTo(view.Transform);
        var bank = new DealBankStacker
        {
            playerID = 0,
            moneyText = text,
            Icon = icon.Image,
            View = view,
        };
        button.Clicked.AddListener(bank.OpenBankPopUp);
        return Build(bank, place.Middle, place.Size + new Vector2(40));
    }

    /// <summary>On the plate of another player.</summary>
    public static SceneObject BuildAt(int screenSeat, out SceneObject view)
    {
        var (text, icon) = (Theme.ButtonS.Label(Theme.BrassLight), new Artwork(Purse, SmallIcon));
        text.Wraps = false;
        var button = new Button();
        view = new Row($"Bank{screenSeat}", 6, Alignment.MiddleCenter)
        {
            Padding = new(4, 0),
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Corners.Pill },
                button,
            },
            Children = { new Words("Sum", text), icon },
        };
        var seat = TableLayout.Current.Seats[screenSeat];
        var place = TableLayout.Current.IsShort
            ? DealLayout.BesidePicture(seat, 56, 30)
            : new(BesidePlate * (seat.Side == TableSide.Far ? TableLayout.AfterReading : MathF.Sign(-seat.Middle.X)), -seat.Radius - 25);
        (view.Transform.AnchoredPosition, view.Transform.Size) = (place, new(112, 48));
        var bank = new DealBankStacker
        {
            playerID = screenSeat,
            moneyText = text,
            Icon = icon.Image,
            View = view,
        };
        button.Clicked.AddListener(bank.OpenBankPopUp);
        return Build(bank, TableLayout.Current.Seats[screenSeat].Middle, dropArea: null);
    }

    public void OpenBankPopUp() => DealGameUI.Instance?.BankPopUp(playerID);

    protected override void Show(bool isNew)
    {
        MoneySum = GetOwner() < 0 ? 0 : DealHand.MoneyOf(GetOwner());
        moneyText.Text = $"{MoneySum}M";
        // Nobody sits there.
        View.SetActive(GetOwner() >= 0);
    }

    protected override (Vector3 Place, float Scale) TargetOf(JToken entry) => (Icon.Transform.Position, CardTable.ScaleFor(60));

    protected override void Land(JToken entry)
    {
        Tweens.Kill(Icon.Transform);
        Tweens.Sequence().Append(Icon.Transform.ScaleTo(Swollen, Swells)).Append(Icon.Transform.ScaleTo(1, Swells));
    }
}
