/*
 * Builds the scene objects of the profile preview: the cover, its content, the player's picture
 * and name, and the chat line. The profile is added to the stage here, while the bar with the save
 * and discard buttons is handed back for the caller to place. The parts are made before the
 * component, which requires them, and the buttons after it, because their handlers call it.
 */
using Quorzel.Interface;

namespace Quorzel.MyItems;

sealed partial class ItemsProfilePreview
{
    /// <summary>
    /// The inset and the picture take 64 + 190 = 254 from the side, so the chat line, which begins
    /// at 280, clears them.
    /// </summary>
    const float PictureSize = 190,
        CoverRatio = 2,
        Inset = 64;

    /// <param name="bar">Saves what is tried on, or forgets it. Seen only when there is something.</param>
    public static ItemsProfilePreview Build(SceneObject stage, out SceneObject bar)
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Headline2));
        picture.Pressed = static () => { };
        picture.Rim.OutlineColor = Theme.BrassLight;
        var (cover, content, chat) = (
            new Image { Sprite = ProfileCover.UsualCover, TakesRays = false },
            new SceneObject("CoverContent"),
            ChatTextPreview.Build()
        );
        content.Transform.Fill();
        var who = new Row("Who", Theme.Space.Inside) { Padding = new(Inset, 0), Children = { picture, NamePlate.Around(name) } };
        who.Transform.Fill();
        // Starts hidden; OnItemActiveStateChanged shows it with the first change to be saved.
        bar = new Row("ActionBar", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
        };
        var preview = new ItemsProfilePreview
        {
            avatar = picture.Component,
            login = name.Component,
            profileCover = cover,
            coverContent = content,
            actionBar = bar,
            chatTextPreview = chat,
        };
        bar.Children.Add(
            new ItemActionButton("SaveItems", "user_profile.save_changes")
            {
                Surface = Theme.Buttons.Green,
                Icon = "check",
                Object = { ActiveSelf = true },
                Clicked = { preview.OnSaveChangesClicked },
            }
        );
        // Discarding from the bar passes null, as nobody waits for the answer.
        bar.Children.Add(
            new ItemActionButton("DiscardItems", "user_profile.discard_changes")
            {
                Icon = "undo",
                Object = { ActiveSelf = true },
                Clicked = { () => preview.OnDiscardChangesClicked(null) },
            }
        );
        var profile = new SceneObject("Profile")
        {
            Components = { preview },
            Children =
            {
                new SceneObject("Cover")
                {
                    // ProfileCover and the preview component both hold the same content object,
                    // which lies beside the cover and not inside it.
                    Components =
                    {
                        cover,
                        new AspectFitter { Mode = AspectMode.CoverParent, Ratio = CoverRatio },
                        new ProfileCover { addressableCoverParent = content },
                    },
                },
                content,
                who,
                chat.Object,
            },
        };
        profile.Transform.Fill();
        stage.Children.Add(profile);
        return preview;
    }
}
