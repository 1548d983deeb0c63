/*
 * Creates the registered chips for a player and gives each a face in the row. Setup pairs chip
 * with face in one list, and Refresh walks that list whenever a chip calls its Changed callback.
 * Faces are hidden rather than removed, so a chip can come and go without losing its place.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>What a player belongs to, side by side below the name.</summary>
sealed class ProfileChips : Component
{
    const float Height = 112,
        PictureSize = 80;

    readonly List<(ProfileChip Chip, ChipFace Face)> chips = [];

    /// <summary>What comes in as a whole, with the row in which they stand.</summary>
    public required SceneObject Block { get; init; }
    public required SceneObject Row { get; init; }

    public bool HasAny => chips.Exists(static entry => entry.Chip.IsOffered);

    /// <summary>
    /// To be called once for a component: a second call would append another set of chips and
    /// faces.
    /// </summary>
    public void Setup(User player)
    {
        foreach (var chip in Entries.Create<ProfileChip>())
        {
            (chip.Player, chip.Changed) = (player, Refresh);
            var face = new ChipFace(chip);
            chips.Add((chip, face));
            Row.Children.Add(face);
        }
        // Done only after the loop, so that a chip calling Changed while it is being added finds
        // the full list in Refresh.
        chips.ForEach(entry => Object.Components.Add(entry.Chip));
        Refresh();
    }

    void Refresh()
    {
        foreach (var (chip, face) in chips)
        {
            face.Object.SetActive(chip.IsOffered);
            // Title, details and picture are asked for only while the chip is offered.
            if (chip.IsOffered)
                face.Show(chip);
        }
    }

    sealed class ChipFace : ListRow
    {
        readonly Image picture = new() { KeepsProportions = true, TakesRays = false };
        readonly LocalizedText title = new();
        readonly Icon arrow = new("arrow-right", Theme.Mist, 30, "Arrow");

        public ChipFace(ProfileChip chip)
            : base(chip.GetType().Name)
        {
            Start = new Artwork("Picture", picture, PictureSize);
            Title.Object.Components.Add(title);
            Details.FontSize = Theme.Caption2.Size;
            End.Add(arrow);
            var order = Object.Get<HorizontalGroup>()!;
            (order.Padding, order.Spacing) = (new(20, 0), 16);
            Height = ProfileChips.Height;
            Room.PreferredWidth = 0;
            Clicked.Add(() =>
            {
                // Asked at the moment of the click, since the answer may have changed after the
                // face was built.
                if (chip.LeadsOn)
                    chip.Press();
            });
        }

        public void Show(ProfileChip chip)
        {
            title.Written = chip.Title;
            Details.Text = chip.Details;
            arrow.Object.SetActive(chip.LeadsOn);
            chip.ShowPicture(picture);
        }
    }
}
