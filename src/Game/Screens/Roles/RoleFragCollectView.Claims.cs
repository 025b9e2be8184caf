namespace Fivelane.Game;

// Pieces that each day brings: one as a present, then some for videos.
public sealed partial class RoleFragCollectView
{
    const int FreePieces = 1, PiecesAtOnce = 3, PiecesAfterVideo = 2;
    const float LookAgain = 3;

    /// <summary>What a press brings now.</summary>
    enum Claim { Free, Video, None }

    Claim claim;

    void StartAdButtonRefresh()
    {
        CoroutineManager.CreateCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_ROLE_FRAG_PAGE_AD_BTN, AdButtonLoop());

        IEnumerator<Wait> AdButtonLoop()
        {
            while (true)
            {
                RefreshAdButton();
                yield return Wait.Seconds(LookAgain);
            }
        }
    }

    static void StopAdButtonRefresh() => CoroutineManager.DestroyCoroutine(CoroutineManagerType.WAIT_FOR_REFRESH_ROLE_FRAG_PAGE_AD_BTN);

    void RefreshAdButton()
    {
        Data.RefreshFreeFragmentDay();
        Data.RefreshAdFragmentDay();
        claim = Data.IsFreeFragmentAvailable ? Claim.Free
            : Data.CanGetFragmentByAd && ADUtils.adCanShow(AD_SENCE.SCENE_ROLE_FRAG, AD_TYPE.TYPE_AD_VIDEO) ? Claim.Video : Claim.None;
        ui.btn_item_ad.IsSunken = claim == Claim.None;
        ui.label_claim.Icon = claim == Claim.Video ? "video" : "fragment_role";
        if (claim == Claim.None) ui.label_claim.Say(Data.CanGetFragmentByAd ? Texts.Soon : Texts.Tomorrow);
        else ui.label_claim.Write("+" + (claim == Claim.Free ? FreePieces : PiecesAtOnce + PiecesAfterVideo));
        ui.label_tips.Say(claim == Claim.Free ? Texts.FreePieces : Texts.FreePiecesExplained);
        ui.sprite_ad_red_dot.SetActive(claim != Claim.None);
        ui.label_red_dot_num.Write(claim == Claim.Free ? 1 : Data.VideosLeft);
        if (!Data.NeedsFragments) LeaveOut();
    }

    /// <summary>Whoever has all heroes watches no video for pieces. The other button stands alone.</summary>
    void LeaveOut()
    {
        ui.btn_item_ad.Object.SetActive(false);
        ui.label_tips.Object.SetActive(false);
        ui.btn_unlock.Transform.LocalPosition = ui.btn_unlock.Transform.LocalPosition with { X = 0 };
    }

    [Click("btn_item_ad")]
    void OnClaimClick()
    {
        if (claim == Claim.Free) OnFreeClaimClick();
        else if (claim == Claim.Video) OnAdClaimClick();
    }

    void OnFreeClaimClick()
    {
        PrefsStore.SetNumber(PrefsKey.KEY_GET_ROLE_FRAG_BY_FREE, 1);
        Give(FreePieces);
    }

    /// <summary>Most of the pieces come when the video begins; whoever breaks it off keeps those.</summary>
    void OnAdClaimClick()
    {
        Data.CountVideo();
        Give(PiecesAtOnce);
        ADUtils.showAd(AD_SENCE.SCENE_ROLE_FRAG, AD_TYPE.TYPE_AD_VIDEO);
    }

    [Reward(AD_SENCE.SCENE_ROLE_FRAG)]
    void OnRoleFragVideoRewarded() => Give(PiecesAfterVideo);

    void Give(int pieces)
    {
        Data.SetFragmentCount(Data.FragmentCount + pieces);
        if (!IsOpen) return;
        Progress.RefreshProgress();
        RefreshUnlockButton();
        RefreshAdButton();
    }
}
