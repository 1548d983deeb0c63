/*
 * Holds the form that creates a party, and is the base of PartyEditDrawer, which reuses its
 * fields, cropping and Enter handling. Build makes the controls and WhenStarted connects them; a
 * change of name then goes through HandlePartyNameChange, which decides whether the button can be
 * pressed. A picture goes from the gallery to the cropper and on to Take, which leaves its JPEG
 * bytes in ImageBytes. Create sends name and bytes, and OnPartyCreated stores the party and opens
 * its conversation.
 */
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Settings;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

[assembly: Template<Quorzel.Parties.Scripts.PartyCreationPopup>("PartyCreationPopup")]

namespace Quorzel.Parties.Scripts;

/// <summary>The form for a new party: its name and, if one likes, a picture.</summary>
class PartyCreationPopup : Component, ITemplate
{
    const float PictureSize = 220,
        CameraSize = 76;
    /// <summary>
    /// JPEG quality out of 100. Raising it makes larger files, and more pictures will then exceed
    /// MostBytes.
    /// </summary>
    const int Quality = 50;

    public required GenericButton submitButton { get; init; }
    public required GenericButton imageIcon { get; init; }
    public required TextField partyNameInputField { get; init; }

    /// <summary>The chosen picture, hidden until there is one.</summary>
    public required RoundedImage partyLogo { get; init; }
    /// <summary>
    /// Visible while the name is not valid.
    /// </summary>
    public required SceneObject nameError { get; init; }
    public required ImageCropController imageCropper { get; init; }

    /// <summary>
    /// Null until a picture has been accepted, and a party can be created without one.
    /// </summary>
    byte[]? imageBytes;

    /// <summary>A JPEG.</summary>
    protected byte[]? ImageBytes
    {
        get => imageBytes;
        // Sets the button anew from the name alone. That also suits the edit form, where a new
        // picture is itself a change worth saving.
        set
        {
            imageBytes = value;
            submitButton.Component.interactable = PartyHelper.IsNameValid(partyNameInputField.Text);
        }
    }

    /// <summary>
    /// The constant is in kilobytes: 2048 gives 2097152 bytes. Without constants the limit is 0,
    /// and any picture is refused.
    /// </summary>
    static int MostBytes => (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.party_avatar_max_file_size ?? 0) * 1024;

    public static SceneObject Build()
    {
        var (name, picture, camera) = BuildFields();
        var create = new GenericButton("Create")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonL,
            Term = "parties.create",
        };
        var hint = PopupPanel.Line("NameHint", "parties.name_hint", Theme.Caption1, Theme.Mist);
        var popup = new PartyCreationPopup
        {
            submitButton = create,
            imageIcon = camera,
            partyNameInputField = name.Component,
            partyLogo = picture,
            nameError = hint,
            imageCropper = new(),
        };
        // Submit is tied here and not in WhenStarted, because the edit form overrides that method
        // without calling it.
        popup.partyNameInputField.Submitted.Add(popup.Submit);
        return new PopupPanel("CreateParty", "party")
        {
            Components = { popup, popup.imageCropper },
            Children =
            {
                PopupPanel.Header("parties.new"),
                PopupPanel.Line("About", "parties.about", Theme.Body2, Theme.Mist),
                Centred(camera),
                name,
                hint,
                create,
            },
        };
    }

    protected override void WhenStarted()
    {
        // Throttled, so that a quick second press does not ask for a second party.
        submitButton.Component.OnClick(Create, throttleDuration: 4000);
        imageIcon.Component.OnClick(OnImageIconClick);
        partyNameInputField.ValueChanged.AddListener(HandlePartyNameChange);
        // The listener hears later changes only, so the first state of button and hint is set by
        // hand.
        HandlePartyNameChange("");
    }

    protected virtual void HandlePartyNameChange(string partyName)
    {
        var isValid = PartyHelper.IsNameValid(partyName);
        submitButton.Component.interactable = isValid;
        nameError.SetActive(!isValid);
    }

    /// <summary>What both forms have: the name, and a picture that can be pressed.</summary>
    protected static (InputField Name, RoundedImage Picture, GenericButton Camera) BuildFields()
    {
        var name = new InputField("Name")
        {
            Term = "parties.name",
            IsFirst = true,
            CanBeCleared = true,
        };
        // Takes no rays, so a press on the chosen picture still reaches the button beneath it and
        // another can be picked.
        var picture = new RoundedImage { Radius = Corners.Pill, TakesRays = false };
        var camera = new GenericButton("Picture")
        {
            Surface = Theme.Row,
            Radius = Corners.Pill,
            Height = PictureSize,
            Width = PictureSize,
            Icon = "camera",
            IconSize = CameraSize,
        };
        var chosen = new SceneObject("Chosen")
        {
            ActiveSelf = false,
            Components =
            {
                picture,
                new LayoutElement { IgnoresLayout = true },
                new Upright(),
            },
        };
        // Lies over the whole button, outside its layout, and covers the camera icon once it is
        // made active.
        chosen.Transform.Fill();
        camera.Children.Add(chosen);
        return (name, picture, camera);
    }

    protected static SceneObject Centred(SceneObject picture) =>
        new("Middle") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { picture } };

    /// <summary>Enter does what the button does.</summary>
    protected void Submit(string name)
    {
        // Raising the signal directly would get past a disabled button, so Enter checks first and
        // an invalid name is not sent.
        if (submitButton.Button.IsInteractable)
            submitButton.Button.Clicked.Raise();
    }

    protected void OnImageIconClick() => SettingsProfilePanel.OpenGallery(CropSelectedImage);

    void CropSelectedImage(Texture picture) => imageCropper.Crop(picture, (part, isCut) =>
        {
            // The player may have closed the form while cropping.
            if (this == null)
                return;
            // The name is what is left to do.
            partyNameInputField.Focus();
            // A part comes with a finished cut; after a cancelled one the earlier picture stays.
            if (isCut)
                Take(part!).Forget();
        });

    async Task Take(Texture part)
    {
        // Read before the task starts, so that the pool thread handles the image and not the
        // texture.
        var image = part.Image;
        var jpeg = await Task.Run(() =>
        {
            using var data = image.Encode(SkiaSharp.SKEncodedImageFormat.Jpeg, Quality);
            return data.ToArray();
        });
        // Encoding takes time, and the form may be gone when it ends.
        if (this == null)
            return;
        // Measured after encoding, since the JPEG is what gets sent. A refused picture leaves the
        // earlier bytes and preview as they were.
        if (jpeg.Length > MostBytes)
        {
            PhotoUploadHelper.PhotoExceedLimitsPopUp(MostBytes / 1048576, "MB");
            return;
        }
        ImageBytes = jpeg;
        partyLogo.Sprite = new(part);
        partyLogo.Object.SetActive(true);
    }

    void Create() => PartyActions.CreateParty(partyNameInputField.Text, ImageBytes, OnPartyCreated);

    /// <summary>
    /// Static, so it works even if the form has been closed before the answer comes. The party
    /// enters the state before its conversation opens.
    /// </summary>
    static void OnPartyCreated(Party party)
    {
        UniduxWrapper.Dispatch(PartyReducer.ActionType.AddParty, party);
        SocialViewManager.ShowConversationPopup(party.GetChannelID());
        PopupsScheduler.Dismiss("create_party_popup");
        if (PartyHelper.ShouldShowWelcomingPopup())
            ShowWelcomingPopup();
    }

    static void ShowWelcomingPopup()
    {
        PopupsScheduler.Show(
            new BasePopup("parties_welcoming_popup")
            {
                TemplatePath = "PartiesOnboardingPopup",
                OpenAnimation = new(None),
                DismissAnimation = new(None),
            }
        );
        // Records that the welcome has been given, under the key kept for it.
        StorageHelper.ES3_Save(StorageHelper.ShowPartiesWelcomingPopup, false);
    }
}
