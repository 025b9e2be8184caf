namespace Fivelane.Game;

// Pieces that each day brings: one as a present, then some for videos.
public sealed partial class RoleFragCollectView
{
    const int FreePieces = 1, PiecesAtOnce = 3, PiecesAfterVideo = 2;
    const float LookAgain = 3;

    /// <summary>What a press brings now.</summary>
    enum Claim { Free, Video, None }

    Claim claim;

    void StartClaims()
    {
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_ROLE_FRAG_PAGE_AD_BTN, KeepLooking());

        IEnumerator<Wait> KeepLooking()
        {
            while (true)
            {
                ShowClaim();
                yield return Wait.Seconds(LookAgain);
            }
        }
    }

    static void StopClaims() => CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_ROLE_FRAG_PAGE_AD_BTN);

    void ShowClaim()
    {
        Data.RefreshFreeFragmentDay();
        Data.RefreshAdFragmentDay();
        claim = Data.IsFreeFragmentAvailable ? Claim.Free
            : Data.CanGetFragmentByAd && ADUtils.adCanShow(AD_SENCE.SCENE_ROLE_FRAG, AD_TYPE.TYPE_AD_VIDEO) ? Claim.Video : Claim.None;
        ui.btn_item_ad.IsSunken = claim == Claim.None;
        ui.label_claim.Icon = claim == Claim.Video ? "video" : "fragment_role";
        if (claim == Claim.None) ui.label_claim.Say(Data.CanGetFragmentByAd ? Texts.Soon : Texts.Tomorrow);
        else ui.label_claim.Write("+" + (claim == Claim.Free ? FreePieces : PiecesAtOnce + PiecesAfterVideo));
        ui.sprite_ad_red_dot.SetActive(claim != Claim.None);
        ui.label_red_dot_num.Write(claim == Claim.Free ? 1 : Data.VideosLeft);
    }

    [Click("btn_item_ad")]
    void OnClaim()
    {
        if (claim == Claim.None) return;
        bool isFree = claim == Claim.Free;
        if (isFree) PrefsStore.SetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE, 1);
        else Data.CountVideo();
        Give(isFree ? FreePieces : PiecesAtOnce);
        ShowClaim();
        if (!isFree) ADUtils.showAd(AD_SENCE.SCENE_ROLE_FRAG, AD_TYPE.TYPE_AD_VIDEO);
    }

    /// <summary>Most of the pieces came when the video began; whoever breaks it off keeps those.</summary>
    [Reward(AD_SENCE.SCENE_ROLE_FRAG)]
    void OnVideoRewarded() => Give(PiecesAfterVideo);

    void Give(int pieces)
    {
        Data.SetFragmentCount(Data.FragmentCount + pieces);
        if (!IsOpen) return;
        CountPieces();
        ShowChoice();
    }

    /// <summary>Counts from what the player saw last to what he has.</summary>
    void CountPieces()
    {
        int gain = Data.FragmentCount - ui.label_num.Value;
        if (gain > 0) ui.label_add_num.Show(gain);
        ui.label_num.RunTo(Data.FragmentCount);
        Data.baselineFragments = Data.FragmentCount;
    }
}
