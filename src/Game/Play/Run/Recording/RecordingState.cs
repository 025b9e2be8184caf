/*
 * Stages of a recording, as VideoSharingManager keeps them in its state.
 */
namespace Fivelane.Game;

public enum RecordingState { Configuring, Waiting, Recording, Paused, HasRecorded }
