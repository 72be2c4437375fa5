/* global io */
/**
 * Stands in for the conference server's script library: the same calls, on plain WebRTC from browser to browser. Whoever
 * comes calls those who are there. What the browsers have to settle goes through the stand-in server's sockets, whose
 * client (`io`) is sent before it.
 */
(() => {
  const server = new URL(document.currentScript.src).origin;
  const kinds = ['audio', 'video'];
  /** Every name stands for itself. */
  const names = new Proxy({}, { get: (_, name) => name });

  class Emitter {
    listeners = {};
    addEventListener(event, listener) {
      (this.listeners[event] ??= []).push(listener);
    }
    emit(event, ...values) {
      this.listeners[event]?.forEach(listener => listener(...values));
    }
  }

  class Track extends Emitter {
    constructor(media, participantId = '', isMuted = false) {
      super();
      Object.assign(this, { media, participantId, isMutedNow: isMuted });
    }
    getType = () => this.media.kind;
    getVideoType = () => 'camera';
    isLocal = () => !this.participantId;
    getParticipantId = () => this.participantId;
    getTrack = () => this.media;
    isMuted = () => this.isMutedNow;
    mute = async () => this.setMuted(true);
    unmute = async () => this.setMuted(false);
    dispose = async () => this.media.stop();
    attach(element) {
      element.srcObject = new MediaStream([this.media]);
    }
    detach(element) {
      element.srcObject = null;
    }
    setMuted(isMuted) {
      this.isMutedNow = isMuted;
      if (this.isLocal()) this.media.enabled = !isMuted;
      this.emit('TRACK_MUTE_CHANGED', this);
    }
  }

  class Room extends Emitter {
    id = Math.random().toString(36).slice(2);
    tracks = [];
    leaders = [];
    /** The others by their ids, each with a line to them and what they tell of themselves. */
    peers = new Map();
    self = { name: '', properties: {}, muted: kinds };

    constructor(name, token, connection) {
      super();
      this.socket = io(`${server}/conference`, {
        auth: { room: name, token, id: this.id },
        transports: ['websocket'],
        autoConnect: false,
        reconnectionDelayMax: 1000,
      });
      this.socket.on('connect_error', ({ message }) => {
        if (!this.socket.active) this.emit('CONFERENCE_FAILED', message);
      });
      this.socket.on('disconnect', reason => {
        if (reason !== 'io client disconnect') this.checkLines();
      });
      this.socket.on('present', (others, hadLeft) => {
        // After a short interruption most lines still hold.
        for (const { id, self } of others)
          if (hadLeft || this.peers.get(id)?.line.connectionState !== 'connected') this.meet(id, self, true);
        // A lost line is back. A listener that fails keeps from the others what has changed meanwhile.
        if (this.isInterrupted !== undefined) connection.emit('CONNECTION_ESTABLISHED');
        // Who comes at the same moment isn't among them.
        this.introduce({});
        if (this.isInterrupted === undefined) this.emit('CONFERENCE_JOINED');
        this.checkLines();
      });
      this.socket.on('told', (id, message) => {
        if (message.isNew || !this.peers.has(id)) this.meet(id, message.self);
        this.hear(this.peers.get(id), message).catch(error => console.warn(error));
      });
      this.socket.on('left', id => this.lose(id));
      this.socket.on('leaders', leaders => {
        this.leaders = leaders;
        for (const id of [this.id, ...this.peers.keys()]) this.emit('USER_ROLE_CHANGED', id, this.roleOf(id));
      });
      this.socket.on('knock', (id, name) =>
        this.emit(name === undefined ? 'LOBBY_USER_LEFT' : 'LOBBY_USER_JOINED', id, name),
      );
      this.socket.on('answered', isWelcome => {
        this.socket.disconnect();
        delete this.socket.auth.knocks;
        if (isWelcome) this.join();
        else this.emit('CONFERENCE_FAILED', 'CONFERENCE_ACCESS_DENIED');
      });
    }

    join() {
      this.socket.connect();
      clearInterval(this.listening);
      this.listening = setInterval(() => this.findSpeaker(), 1000);
    }
    async joinLobby(name) {
      this.socket.auth.knocks = name;
      this.join();
    }
    async leave() {
      clearInterval(this.listening);
      [...this.peers.keys()].forEach(id => this.lose(id));
      this.socket.disconnect();
    }
    myUserId = () => this.id;
    roleOf = id => (this.leaders.includes(id) ? 'moderator' : 'participant');
    setDisplayName(name) {
      this.introduce({ name });
    }
    setLocalParticipantProperty(name, value) {
      this.introduce({ properties: { ...this.self.properties, [name]: value } });
    }
    setReceiverConstraints() {}
    sendTextMessage(text) {
      this.tell({ text });
      this.emit('MESSAGE_RECEIVED', this.id, text);
    }
    muteParticipant(id) {
      this.tell({ isSilenced: true }, id);
    }
    kickParticipant(id) {
      this.tell({ isRemoved: true }, id);
    }
    lobbyApproveAccess(id) {
      this.socket.emit('answer', id, true);
    }
    lobbyDenyAccess(id) {
      this.socket.emit('answer', id, false);
    }
    async addTrack(track) {
      this.tracks.push(track);
      this.peers.forEach(({ line }) => this.sendTracks(line));
      const tellMuted = () =>
        this.introduce({
          muted: kinds.filter(kind => !this.tracks.some(each => each.getType() === kind && !each.isMuted())),
        });
      track.addEventListener('TRACK_MUTE_CHANGED', tellMuted);
      tellMuted();
    }

    /** To one of the others or to all of them. */
    tell(message, to) {
      if (this.socket.connected) this.socket.emit('tell', message, to);
    }
    introduce(change) {
      Object.assign(this.self, change);
      this.tell({ self: this.self });
    }

    /** Opens a line to somebody, or a new one. With `isNew` the other side does so, too. */
    meet(id, self, isNew = false) {
      const former = this.peers.get(id);
      former?.line.close();
      former?.tracks.forEach(track => this.emit('TRACK_REMOVED', track));
      const line = new RTCPeerConnection();
      const peer = { id, line, tracks: [], muted: kinds, properties: {}, ...self };
      peer.user = {
        getId: () => id,
        getDisplayName: () => peer.name,
        getRole: () => this.roleOf(id),
        isHidden: () => false,
        getProperty: name => peer.properties[name],
      };
      this.peers.set(id, peer);
      if (!former) this.emit('USER_JOINED', id, peer.user);
      this.tell({ isNew, self: this.self }, id);

      line.onicecandidate = ({ candidate }) => this.tell({ candidate }, id);
      line.ontrack = ({ track: media }) => {
        const track = new Track(media, id, peer.muted.includes(media.kind));
        peer.tracks.push(track);
        this.emit('TRACK_ADDED', track);
      };
      line.onconnectionstatechange = () => {
        if (line.connectionState === 'failed') line.restartIce();
        this.emit('REMOTE_STATS_UPDATED', id, { connectionQuality: line.connectionState === 'connected' ? 100 : 0 });
        this.checkLines();
      };
      // One of the two calls, the other answers. Sound and picture have their places from the start.
      if (this.id > id) return;
      line.onnegotiationneeded = () => this.describe(peer);
      kinds.forEach(kind => line.addTransceiver(kind));
      this.sendTracks(line);
    }

    sendTracks(line) {
      for (const { sender, receiver } of line.getTransceivers()) {
        const own = this.tracks.find(track => track.getType() === receiver.track.kind);
        if (own) void sender.replaceTrack(own.media);
      }
    }

    async describe({ id, line }) {
      await line.setLocalDescription();
      this.tell({ description: line.localDescription }, id);
    }

    async hear(peer, { self, text, isSilenced, isRemoved, candidate, description }) {
      const { line, id, tracks, user } = peer;
      if (text) this.emit('MESSAGE_RECEIVED', id, text);
      if (isRemoved) this.emit('KICKED', user);
      if (isSilenced)
        for (const track of this.tracks.filter(each => each.getType() === 'audio')) {
          track.setMuted(true);
          this.emit('TRACK_MUTE_CHANGED', track, user);
        }
      if (self) {
        const { name, properties } = peer;
        Object.assign(peer, self);
        if (name !== peer.name) this.emit('DISPLAY_NAME_CHANGED', id, peer.name);
        for (const [property, value] of Object.entries(peer.properties))
          if (properties[property] !== value)
            this.emit('PARTICIPANT_PROPERTY_CHANGED', user, property, properties[property], value);
        for (const track of tracks)
          if (track.isMuted() !== peer.muted.includes(track.getType())) {
            track.setMuted(!track.isMuted());
            this.emit('TRACK_MUTE_CHANGED', track);
          }
      }
      if (candidate) await line.addIceCandidate(candidate);
      if (!description) return;
      await line.setRemoteDescription(description);
      if (description.type !== 'offer') return;
      line.getTransceivers().forEach(place => {
        place.direction = 'sendrecv';
      });
      this.sendTracks(line);
      await this.describe(peer);
    }

    lose(id) {
      if (!this.peers.has(id)) return;
      const { line, user } = this.peers.get(id);
      line.close();
      this.peers.delete(id);
      this.emit('USER_LEFT', id, user);
      this.checkLines();
    }

    /** Whoever is loud at the moment. */
    findSpeaker() {
      const isLoud = ({ line }) =>
        line
          .getReceivers()
          .some(receiver => receiver.getSynchronizationSources().some(({ audioLevel }) => audioLevel > 0.05));
      const speaker = [...this.peers.values()].find(isLoud);
      if (speaker) this.emit('DOMINANT_SPEAKER_CHANGED', speaker.id);
    }

    /** Without the server, or with nobody within reach, the call is interrupted. */
    checkLines() {
      const states = [...this.peers.values()].map(({ line }) => line.connectionState);
      const isInterrupted =
        !this.socket.connected ||
        (states.length > 0 && states.every(state => state === 'disconnected' || state === 'failed'));
      if (isInterrupted !== Boolean(this.isInterrupted))
        this.emit(isInterrupted ? 'CONNECTION_INTERRUPTED' : 'CONNECTION_RESTORED');
      this.isInterrupted = isInterrupted;
    }
  }

  class JitsiConnection extends Emitter {
    constructor(_, token) {
      super();
      this.initJitsiConference = name => {
        if (this.room) throw new Error('You are already in the room!');
        return (this.room = new Room(name, token, this));
      };
    }
    connect() {
      queueMicrotask(() => this.emit('CONNECTION_ESTABLISHED'));
    }
    async disconnect() {}
  }

  async function createLocalTracks({ devices, facingMode }) {
    const stream = await navigator.mediaDevices.getUserMedia({
      audio: devices.includes('audio'),
      video: devices.includes('video') && { facingMode },
    });
    return stream.getTracks().map(media => new Track(media));
  }

  window.JitsiMeetJS = {
    logLevels: names,
    setLogLevel() {},
    init() {},
    JitsiConnection,
    createLocalTracks,
    events: { conference: names, connection: names, connectionQuality: names, track: names },
    errors: { conference: names, connection: names },
  };
})();
