/*
 * Builds the slots beside another player's seat and lights one star for each power-up held,
 * without telling the kind. Build makes the star images first, then gives the same ones to the
 * component and to the slots, so index and place agree. The base class reads the state and calls
 * Draw, which only switches stars on or off.
 */
using Quorzel.Interface;

namespace Quorzel.Tower;

/// <summary>Shows how many power-ups another player holds, and not which.</summary>
sealed class OpponentPlayerPowerUpInfo : PowerUpInfo
{
    const float Size = 52,
        Between = 56;

    /// <summary>Beside the picture of a seat.</summary>
    public static SceneObject Build(int screenSeat)
    {
        // A finished array, not a lazy sequence: the component and the slots must share the same
        // two images.
        Image[] marks =
        [
            .. Enumerable
                .Range(0, 2)
                .Select(_ => new Image
                {
                    Sprite = Resources.Load<Sprite>("Marks/star"),
                    Color = Theme.BrassLight,
                    TakesRays = false,
                }),
        ];
        var panel = new SceneObject($"Slots{screenSeat}")
        {
            Components =
            {
                new OpponentPlayerPowerUpInfo { index = screenSeat, powerUpsIamges = marks },
            },
        };
        for (var slot = 0; slot < marks.Length; slot++)
        {
            // Slot 0 lies at the panel's origin; with AfterReading at 1, slot 1 lies at 56, which
            // leaves 4 units between slots of 52.
            panel.Children.Add(
                new SceneObject("Slot")
                {
                    Transform = { Size = new(Size), AnchoredPosition = new(TableLayout.AfterReading * slot * Between, 0) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = 14,
                            OutlineColor = Theme.Line,
                            OutlineWidth = Theme.Hairline,
                            TakesRays = false,
                        },
                    },
                    Children =
                    {
                        new SceneObject("PowerUp")
                        {
                            // The picture needs an object of its own inside the slot, because
                            // SlotOf takes the picture's parent for the slot.
                            ActiveSelf = false,
                            Transform = { Size = new(Size - 10) },
                            Components = { marks[slot] },
                        },
                    },
                }
            );
        }
        return panel;
    }

    protected override void Draw(int before)
    {
        // One power-up lights slot 0 alone; more power-ups than stars light both and the rest go
        // untold.
        for (var slot = 0; slot < powerUpsIamges.Length; slot++)
            SetActive(powerUpsIamges[slot], slot < powerUps.Count);
    }
}
