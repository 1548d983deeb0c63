namespace Quorzel;

public sealed partial class KeepCameraScaller
{
    readonly record struct TableSizes(float Default, float Tall18, float Tall19, float Tablet)
    {
        public float On(ResolutionType type) => type switch
        {
            ResolutionType.tallDevieSize19_9 => Tall19,
            ResolutionType.tallDevieSize18_9 => Tall18,
            ResolutionType.iPad => Tablet,
            _ => Default,
        };
    }

    static readonly TableSizes cardTable = new(10.75f, 10.75f, 11.25f, 10.5f);

    static bool IsDominoes(string module) => module is "Dominoes" or "DominoesPartner";

    static bool FitsItself(string module) =>
        module is "ShootIt" or "HandRussian" or "Zadezuza" or "Omani61" or "Solitaire"
        || (IsDominoes(module) && SignedIn.Settings is { use_new_dominoes_game: true });

    TableSizes SizesOf(string module)
    {
        switch (module)
        {
            case "Vavader" or "Tarneeb400" or "TarneebSyrian41" or "TarneebEgyptian" or "Baloot" or "Estimation" or "KoutBo4" or "Batak"
                or "Tito" or "Trix" or "TrixPartner" or "TrixComplex" or "TrixComplexPartner" or "ComplexComplex" or "ComplexComplexPartner"
                or "Leekha" or "Sbeetiya" or "Biriba":
                return cardTable;
            case "Handgame" or "HandPartner" or "HandDavov" or "HandDavovPartnerNew" or "Concan" or "Shayeb" or "Banakil" or "Brazilian"
                or "SevenOfDiamondsPartner":
                return OurSceneManager.InLandScapeScene() ? new(5.75f, 5.25f, 5.25f, 7.75f) : cardTable;
            case "Tawla31" or "TawlaMahboseh" or "Sheeshbeesh":
                return new(9.59f, 10.8f, 11.85f, 10);
            case "ZevizOvev" or "VororeroVizo" or "ZodadaDeal":
                return new(11, 12.3f, 13.2f, 10.75f);
            case "Uno" or "UnoPlus":
                return new(11, 11.8f, 13.2f, 10.75f);
            case "Ludo":
                return new(9.5f, 10.5f, 11.5f, 10.7f);
            case "Chess" or "Dominoes" or "DominoesPartner":
                return new(9.59f, 9.59f, 11.25f, 9.59f);
            case "Pool":
                return new(0.79f, 0.7f, 0.73f, 0.94f);
        }
        xArea = 10.8f;
        var width = Width();
        return new(width, width, width, module == "SpiderSolitaire" ? 9 : width);
    }
}
