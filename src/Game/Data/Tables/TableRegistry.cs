namespace Fivelane.Game;

public sealed class TokensProductTable : DataTable<TokensProductRecord>;
public sealed class BallMessageTable : DataTable<BallMessageRow>;
public sealed class WorldListTable : DataTable<WorldRecord>;
public sealed class GiftTable : DataTable<GiftRow>;
public sealed class ErrorTable : DataTable<ErrorRow>;
public sealed class CnProductTable : DataTable<CnProductRow>;
public sealed class ActivityRewardTable : DataTable<ActivityRewardRow>;
public sealed class OfferTable : DataTable<OfferRow>;
public sealed class PrizeTable : DataTable<PrizeRow>;
public sealed class BallTable : DataTable<BallRow>;
public sealed class LevelExperienceTable : DataTable<LevelExperienceRecord>;
public sealed class ProductInfoTable : DataTable<ProductInfo>;
public sealed class PropUnlockTable : DataTable<PropUnlockRow>;
public sealed class PropTable : DataTable<PropRecord>;
public sealed class LanguageCnTable : DataTable<LanguageCnRow>;
public sealed class LevelAttributeTable : DataTable<LevelAttributeRow>;
public sealed class CountryTable : DataTable<CountryRow>;
public sealed class LevelUnlimitedTable : DataTable<LevelUnlimitedRecord>;
public sealed class LevelTable : DataTable<LevelTableRecord>;
public sealed class RecommendPaletteTable : DataTable<RecommendLevelPalette>;

/// <summary>
/// The data tables. Each one is read when it is first asked for and kept; one that nobody asks for is never read.
/// </summary>
public sealed class TableRegistry
{
    TokensProductTable? tokensProductTable;
    BallMessageTable? ballMessageTable;
    WorldListTable? worldListTable;
    GiftTable? giftTable;
    ErrorTable? errorTable;
    CnProductTable? cnProductTable;
    ActivityRewardTable? activityRewardTable;
    OfferTable? offerTable;
    PrizeTable? prizeTable;
    BallTable? ballTable;
    LevelExperienceTable? levelExperienceTable;
    ProductInfoTable? productInfoTable;
    PropUnlockTable? propUnlockTable;
    PropTable? propTable;
    LanguageCnTable? languageCnTable;
    LevelAttributeTable? levelAttributeTable;
    CountryTable? countryTable;
    LevelUnlimitedTable? levelUnlimitedTable;
    LevelTable? levelTable;
    RecommendPaletteTable? recommendPaletteTable;

    public TokensProductTable GetTokensProductTable() => tokensProductTable ??= new();
    public BallMessageTable GetBallMessageTable() => ballMessageTable ??= new();
    public WorldListTable GetWorldListTable() => worldListTable ??= new();
    public GiftTable GetGiftTable() => giftTable ??= new();
    public ErrorTable GetErrorTable() => errorTable ??= new();
    public LanguageTextTable GetLanguageTextTable() => Singleton<LanguageTextTable>.Instance;
    public CnProductTable GetCnProductTable() => cnProductTable ??= new();
    public ActivityRewardTable GetActivityRewardTable() => activityRewardTable ??= new();
    public OfferTable GetOfferTable() => offerTable ??= new();
    public PrizeTable GetPrizeTable() => prizeTable ??= new();
    public BallTable GetBallTable() => ballTable ??= new();
    public LevelExperienceTable GetLevelExperienceTable() => levelExperienceTable ??= new();
    public ProductInfoTable GetProductInfoTable() => productInfoTable ??= new();
    public PropUnlockTable GetPropUnlockTable() => propUnlockTable ??= new();
    public PropTable GetPropTable() => propTable ??= new();
    public LanguageCnTable GetLanguageCnTable() => languageCnTable ??= new();
    public LogogramTable GetLogogramTable() => Singleton<LogogramTable>.Instance;
    public LevelAttributeTable GetLevelAttributeTable() => levelAttributeTable ??= new();
    public CountryTable GetCountryTable() => countryTable ??= new();
    public LevelUnlimitedTable GetLevelUnlimitedTable() => levelUnlimitedTable ??= new();
    public LevelTable GetLevelTable() => levelTable ??= new();
    public RecommendPaletteTable GetRecommendPaletteTable() => recommendPaletteTable ??= new();
}
