namespace Quorzel;

// Where a card that is held may go.
public sealed partial class DealGameUI
{
    const float Tilt = 10;
    const double Swings = 0.1,
        BetweenSwings = 0.3;
    const int Times = 7;

    Sequence? shake;

    /// <summary>Frames around what cards are dropped on.</summary>
    public required SceneObject propertyPlaceHolder { get; init; }
    public required SceneObject firePlaceHolder { get; init; }
    public required SceneObject bankPlaceHolder { get; init; }

    /// <summary>The player's bank, which invites a card that is worth money.</summary>
    public required Transform playerBankShakeObj { get; init; }

    public void DisplayPlaceHolders(int value)
    {
        var face = DealGame.Current.List[value];
        SetActive(propertyPlaceHolder, DealPlays.CanDrop(DealPlays.Properties, value));
        SetActive(firePlaceHolder, DealPlays.CanDrop(DealPlays.Discards, value));
        if (face.Name == "rent")
        {
            foreach (var tile in Areas[0].Sets.Where(tile => tile.Set.IsMine && tile.Set.MayCharge(face)))
                tile.ShowPrice(tile.Set.Rent);
        }
        if (!DealPlays.CanDrop(DealPlays.Bank, value))
            return;
        SetActive(bankPlaceHolder, true);
        shake?.Kill();
        shake = Tweens.Sequence();
        for (var i = 0; i < Times; i++)
        {
            shake
                .Append(playerBankShakeObj.LocalTurnTo(Tilt, Swings))
                .Append(playerBankShakeObj.LocalTurnTo(-Tilt, Swings))
                .Append(playerBankShakeObj.LocalTurnTo(0, Swings))
                .Interval(BetweenSwings);
        }
    }

    public void ClearPlaceHolders()
    {
        foreach (var holder in new[] { propertyPlaceHolder, firePlaceHolder, bankPlaceHolder })
            SetActive(holder, false);
        shake?.Kill();
        shake = null;
        playerBankShakeObj.Angle = 0;
        MarkChoices();
    }
}
